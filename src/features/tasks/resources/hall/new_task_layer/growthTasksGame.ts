import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import {
  amount,
  buttonLook,
  column,
  group,
  moving,
  pill,
  popIn,
  pressable,
  pulse,
  row,
  rowGround,
  styled,
  text,
} from '#ui';
import { GrowthTasksGame, tasksButton } from '../../../GrowthTasksGame';
import { GrowthTasksGameItem } from '../../../GrowthTasksGameItem';

const SIZE = [196, 64] as const;
const EDGE = 5;
const INSIDE = SIZE[0] - EDGE * 2;

/** Size of the button at a table, and of the plate on its lower edge. */
const BUTTON = [70, 70] as const;
const PLATE = [72, 26] as const;

function reward() {
  const icon = new Sprite(undefined, [24, 24]);
  const count = amount('', 19, { maxWidth: 48 });
  return { node: row(2, [icon, count]), icon, count };
}

/** What has been done, and what it brings. The window that a tap opens tells the rest. */
const task = prefab(GrowthTasksGameItem, () => {
  const taskName = text('', 19, { style: { ...styled('ink', 19), lineHeight: 1.08 }, maxWidth: 106 });
  const award = reward();
  return { node: row(8, [taskName, award.node]), taskName, propNodes: [award] };
});

/** Only what it brings. */
const onPlate = prefab(GrowthTasksGameItem, () => {
  const award = reward();
  return { node: award.node, propNodes: [award] };
});

function banner(it: GrowthTasksGame) {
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
}

function plate(it: GrowthTasksGame) {
  const mContent = column(0);
  const ground = pill(PLATE, { fill: '#0a2350', line: '#ffd764' });
  const shown = moving(group(PLATE, ground, mContent).at(0, -25), pulse(1.1, 0.8));
  const touchNode = group(BUTTON, shown);
  pressable(touchNode, () => it.tap());
  return { node: group(BUTTON, touchNode), touchNode, mContent, itemNode: onPlate };
}

export default prefab(GrowthTasksGame, (it) => (tasksButton() ? plate(it) : banner(it)));
