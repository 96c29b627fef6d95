// Shows a prize of the prize pool in the gallery, with the light that moves around it.

import { ITEM } from '#core/items/ids';
import { Node } from '#engine/node';
import { plainPrefab } from '#engine/prefab';
import propPrefab from '#resources/common/propPrefab';
import { glow, group, pill, sparkle } from '#ui';
import { LotteryAwardNodeMotionStreak } from '../../prizePool/LotteryAwardNodeMotionStreak';

const GROUND = [240, 240] as const;

export default plainPrefab(() => {
  const streak = new Node().add(glow(34, '255,150,40', 1), sparkle(20));
  streak.addComponent(new LotteryAwardNodeMotionStreak());
  return group(GROUND, pill(GROUND, { radius: 30 }), propPrefab().show(ITEM.diamond, 20), streak);
});
