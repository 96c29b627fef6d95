// A row with the rewards of a room. A touch on a reward tells what it is; the button at the end leads to the introduction of
// the room.

import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { checkRoomIntroduceOpen, getRoomIntroduceInfo } from '#core/rooms/rooms';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import { countIntroduction } from './roomCounters';

export interface RewardSlot {
  readonly node: Node;
  readonly icon: Sprite;
  /** The golden frame of the best rewards. */
  readonly golden: Node;
  /** Two marks on a corner of the picture: the item is rare, or can only be won in this room. */
  readonly marks: readonly [rare: Node, exclusive: Node];
}

/** Reads the rewards from their text: for each one the item, 1 for a golden frame, and the number of its mark. */
export const rewardsOf = (items = '') =>
  items
    .split(',')
    .filter(Boolean)
    .map((entry) => entry.split('-').map(Number) as [item: number, frame: number, corner: number]);

export class PropLayout extends Component {
  readonly slots!: readonly RewardSlot[];
  readonly moreBtn!: Node;
  private room = 0;

  initParams(items: string | undefined, room: number) {
    this.room = room;
    const rewards = rewardsOf(items);
    const { slots, moreBtn } = this;
    // the button takes the last place, unless there are too many rewards: then it is hidden
    moreBtn.active = rewards.length > 0 && rewards.length <= slots.length;
    const shown = moreBtn.active ? rewards.slice(0, slots.length - 1) : rewards;
    slots.forEach(({ node, icon, golden, marks }, i) => {
      const reward = shown[i];
      node.active = !!reward;
      if (!reward) return;
      const [item, frame, corner] = reward;
      icon.picture = PackManager.loadPropSpriteFrame(item);
      golden.active = frame === 1;
      marks.forEach((mark, k) => {
        mark.active = corner === k + 1;
      });
      addTips(node, item);
    });
  }

  /** Shows the rewards that the introduction of the room names. */
  showRoom(room: number) {
    this.initParams(checkRoomIntroduceOpen(room) ? getRoomIntroduceInfo(room)?.Items : undefined, room);
  }

  popRoom() {
    countIntroduction(this.room);
    PopLayerManager.popView(ViewConstantVals.RoomIntroduceLayer, this.room);
  }
}
