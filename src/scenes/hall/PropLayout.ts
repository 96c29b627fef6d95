// A strip of rewards below a room. Each tells what it is; the last place may lead to the introduction of the room.

import { PackManager } from '../../core/items/PackManager';
import { addTips } from '../../core/popups/hints';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { checkRoomIntroduceOpen, getRoomIntroduceInfo } from '../../core/rooms/rooms';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Sprite } from '../../engine/sprite';
import { countIntroduction } from './roomCounters';

export interface RewardSlot {
  readonly node: Node;
  readonly icon: Sprite;
  /** Around what is worth most. */
  readonly golden: Node;
  /** Says that it is rare, or only to be had here. */
  readonly marks: readonly [rare: Node, exclusive: Node];
}

/** Item, frame and corner of each reward. */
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
    // without "more", all places are filled; with it, one less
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

  /** The rewards of a room as its presentation names them. */
  showRoom(room: number) {
    this.initParams(checkRoomIntroduceOpen(room) ? getRoomIntroduceInfo(room)?.Items : undefined, room);
  }

  popRoom() {
    countIntroduction(this.room);
    PopLayerManager.popView(ViewConstantVals.RoomIntroduceLayer, this.room);
  }
}
