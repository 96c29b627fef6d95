// The introduction of a room: its rewards, its great fish, and the button that leads there.

import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import { enterRoom } from '#core/rooms/entering';
import type { RoomIntroduceRow } from '#core/rooms/RoomIntroduceData';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ListViewCtrlHorizontal } from '#ui/lists/ListViewCtrlHorizontal';
import type { PageItem } from '#ui/lists/PageView';
import { rewardsOf } from '../PropLayout';
import { countJoin } from '../roomCounters';
import type { RoomIntroduceItem } from './RoomIntroduceItem';

/**
 * Fills a page from its row of the table and leads the player into that room. refreshItem
 * remembers the room's number, and joinRoom uses it later, so a page has to be filled before its
 * button does anything. The fish go to the list as raw entries, which RoomIntroduceItem takes
 * apart, while the rewards go into the fixed slots here.
 */
export interface PageSlot {
  readonly node: Node;
  readonly icon: Sprite;
  readonly name: Label;
}

export class RoomIntroducePage extends Component implements PageItem<readonly RoomIntroduceRow[]> {
  readonly introduceLabel!: Label;
  readonly slots!: readonly PageSlot[];
  readonly listNode!: ListViewCtrlHorizontal<RoomIntroduceItem>;
  /** The place for the card of the room. */
  readonly cardNode!: Node;
  readonly makeCard!: (room: number) => Node;
  /**
   * Stays 0 until a row has been filled in, and joinRoom does nothing while it is 0.
   */
  private roomId = 0;

  refreshItem(index: number, rooms: readonly RoomIntroduceRow[]) {
    const row = rooms[index];
    if (!row) return;
    const { RoomID, Items, FishTypePic, Text } = row;
    this.roomId = Number(RoomID);
    this.cardNode.clear();
    this.cardNode.put(this.makeCard(this.roomId));
    // Splitting an empty text gives one empty entry; the filter drops it, so a room without fish
    // gets a list of length 0.
    const bosses = FishTypePic.split(',').filter(Boolean);
    this.listNode.reloadData({ totalCount: bosses.length, refreshData: bosses });
    this.introduceLabel.text = Text;
    const rewards = rewardsOf(Items);
    this.slots.forEach(({ node, icon, name }, i) => {
      const item = rewards[i]?.[0];
      // With two rewards and four slots, the last two slots are hidden.
      node.active = item !== undefined;
      if (item === undefined) return;
      icon.picture = PackManager.loadPropSpriteFrame(item);
      name.text = PackManager.getItemName(item);
      addTips(icon, item);
    });
  }

  joinRoom() {
    if (!this.roomId) return;
    countJoin(this.roomId);
    void enterRoom(this.roomId);
  }
}
