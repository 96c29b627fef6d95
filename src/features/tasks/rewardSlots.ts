// Small pictures for the rewards of a task, each with its count.
import { contentsOf } from '#core/items/contentsOf';
import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { amount, group } from '#ui';

export interface RewardSlot {
  readonly node: Node;
  readonly icon: Sprite;
  readonly count: Label;
}

/**
 * An item with its count below. `letters` is the size of the count, which has to be larger where the slot itself is made
 * smaller.
 */
export function rewardSlot(letters = 18): RewardSlot {
  const icon = new Sprite(undefined, [46, 46]).at(0, 9);
  const count = amount('', letters, { maxWidth: 60 * (letters / 18) }).at(0, -23);
  return { node: group([62, 70], icon, count), icon, count };
}

type Write = (count: number) => string | number;

/** Shows the rewards, as many as there are slots. */
export function showRewards(slots: readonly RewardSlot[], awards: string, write: Write = String) {
  const items = contentsOf(awards).slice(0, slots.length);
  slots.forEach(({ node, icon, count }, i) => {
    const item = items[i];
    node.active = !!item;
    if (!item) return;
    icon.picture = PackManager.loadPropSpriteFrame(item.itemId);
    count.text = write(item.count);
  });
  return items;
}

/** The same; and a touch on a reward tells what it is. */
export function fillRewards(slots: readonly RewardSlot[], awards: string, write?: Write) {
  showRewards(slots, awards, write).forEach(({ itemId }, i) => {
    addTips(slots[i]!.node, itemId);
  });
}
