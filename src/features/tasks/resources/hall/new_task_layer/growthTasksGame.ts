import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, buttonLook, column, group, moving, popIn, pressable, row, rowGround, styled, text } from '#ui';
import { GrowthTasksGame } from '../../../GrowthTasksGame';
import { GrowthTasksGameItem } from '../../../GrowthTasksGameItem';

const SIZE = [196, 64] as const;
const EDGE = 5;
const INSIDE = SIZE[0] - EDGE * 2;

/** What has been done, and what it brings. The window that a tap opens tells the rest. */
const task = prefab(GrowthTasksGameItem, () => {
  const taskName = text('', 19, { style: { ...styled('ink', 19), lineHeight: 1.08 }, maxWidth: 106 });
  const icon = new Sprite(undefined, [24, 24]);
  const count = amount('', 19, { maxWidth: 48 });
  const reward = { node: row(2, [icon, count]), icon, count };
  return { node: row(8, [taskName, reward.node]), taskName, propNodes: [reward] };
});

export default prefab(GrowthTasksGame, (it) => {
  const mContent = column(2);
  const ground = rowGround(SIZE, 'ready');
  const countDownLabel = text('', 19, { style: 'white', maxWidth: INSIDE - 20 });
  // it only looks like a button; the whole banner takes the tap
  const all = column(2, [mContent, buttonLook('green', countDownLabel, [INSIDE, 27])]);
  const touchNode = group(SIZE, ground, all);
  all.on('sizechange', () => {
    ground.height = touchNode.height = all.height + EDGE * 2;
  });
  pressable(touchNode, () => it.tap());
  const node = group(SIZE, touchNode);
  return { node: moving(node, popIn(), { loop: false }), touchNode, mContent, itemNode: task, countDownLabel };
});
