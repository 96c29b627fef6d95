import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  buttonLook,
  column,
  group,
  moving,
  pictureOf,
  popIn,
  pressable,
  row,
  rowGround,
  SMALLEST,
  styled,
  text,
} from '#ui';
import { GrowthTasksGame } from '../../../GrowthTasksGame';
import { GrowthTasksGameItem } from '../../../GrowthTasksGameItem';
import type { RewardSlot } from '../../../rewardSlots';

/**
 * The size of the banner, which grows upwards. At a table it stands in the lower left corner, where nobody aims: above the
 * purse, below the buttons and beside what the cannon there shows. There is room for 132.
 */
const SIZE = [206, 126] as const;
const PLACE = [-456, -186] as const;
const EDGE = 4;
const INSIDE = SIZE[0] - EDGE * 2;

const TIGHT = { ...styled('ink', 19), lineHeight: 1.08 };

/** A reward with its count beside it. */
function reward(): RewardSlot {
  const icon = new Sprite(undefined, [26, 26]);
  const count = amount('', 20, { maxWidth: 54 });
  return { node: row(2, [icon, count]), icon, count };
}

const task = prefab(GrowthTasksGameItem, () => {
  const points = reward();
  points.icon.picture = pictureOf('star');
  const taskName = text('', 20, { style: TIGHT, maxWidth: INSIDE - 20 });
  const taskDesc = text('', 19, { style: TIGHT, colour: '#2f5c8c', maxWidth: INSIDE, least: SMALLEST });
  const propNodes = [reward(), reward()];
  const gains = row(
    8,
    [points, ...propNodes].map(({ node }) => node),
  );
  return { node: column(2, [taskName, taskDesc, gains]), activityLabel: points.count, taskName, taskDesc, propNodes };
});

export default prefab(GrowthTasksGame, (it) => {
  const mContent = column(4);
  const ground = rowGround(SIZE, 'ready');
  const countDownLabel = text('', 20, { style: 'white', maxWidth: INSIDE - 12 });
  // it only looks like a button; the whole banner takes the tap
  const all = column(2, [mContent, buttonLook('green', countDownLabel, [INSIDE, 29])]);
  const touchNode = group(SIZE, ground, all);
  all.on('sizechange', () => {
    ground.height = touchNode.height = all.height + EDGE * 2;
    touchNode.y = (touchNode.height - SIZE[1]) / 2;
  });
  pressable(touchNode, () => it.tap());
  const node = group(SIZE, touchNode).at(...PLACE);
  return { node: moving(node, popIn(), { loop: false }), touchNode, mContent, itemNode: task, countDownLabel };
});
