// A cell with an item: its picture, how many, and what it is called.

import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { PackManager } from '../items/PackManager';
import { countOf } from '../player/fishTickets';
import { addTips } from './hints';

export class PropPrefab extends Component {
  /** All that the cell shows, for motions that must not move its neighbours. */
  readonly body!: Node;
  /** The ground behind it. */
  readonly ground!: Node;
  readonly propSprite!: Sprite;
  readonly count!: Label;
  readonly itemName!: Label;
  /** Marks what can be exchanged. Spare: nothing shows it at present. */
  readonly convertTag!: Node;
  /** Marks what is in use. Spare: nothing shows it at present. */
  readonly equipTag!: Node;

  /** Fills it with so many of an item; a touch tells what that is. */
  show(item: number | string, count: number | string) {
    this.propSprite.picture = PackManager.loadPropSpriteFrame(item);
    this.count.text = countOf(item, count);
    this.itemName.text = PackManager.getItemName(item);
    addTips(this.node, item);
    return this;
  }
}
