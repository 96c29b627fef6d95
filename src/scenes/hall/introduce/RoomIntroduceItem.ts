// One of the great fish of a room: its picture, its name, and what it pays.

import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { fishName } from '../../table/sea/fishName';

/** How the multiple is written, by the number in the table. Other numbers mean that nothing is written. */
const MULTIPLES: Record<string, string> = { 0: 'room_upTo', 1: 'common_multiple' };

export class RoomIntroduceItem extends Component implements ListItem<readonly string[]> {
  itemID = 0;
  readonly bossNode!: Node;
  readonly makeBoss!: (type: number) => Node | undefined;
  readonly nameLabel!: Label;
  readonly numLabel!: Label;
  /** The marks on the picture, by the number in the table, from 1 on. */
  readonly tags!: readonly Node[];

  updateItem(_slot: number, row: number, bosses: readonly string[]) {
    const entry = bosses[row];
    this.node.active = entry !== undefined;
    if (entry === undefined) return;
    const [kind = '', tag = '0', how = '', multiple = ''] = entry.split('-');
    const boss = this.makeBoss(Number(kind));
    this.bossNode.clear();
    if (boss) this.bossNode.put(boss);
    this.nameLabel.text = fishName(kind);
    const words = MULTIPLES[how];
    this.numLabel.text = words ? wordsOf(words, [multiple]) : '';
    this.tags.forEach((node, i) => {
      node.active = Number(tag) === i + 1;
    });
  }
}
