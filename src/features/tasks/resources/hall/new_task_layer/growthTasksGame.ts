import { prefab } from '#engine/prefab';
import { column, group, moving, popIn, pressable, rowGround, type Size, text } from '#ui';
import { GrowthTasksGame } from '../../../GrowthTasksGame';
import { GrowthTasksGameItem } from '../../../GrowthTasksGameItem';
import { pointStar, rewardRow } from './taskPieces';

/** With one task; each further one makes it higher. */
const SIZE: Size = [340, 117];
const TASK: Size = [340, 76];
/** In the hall and at the table alike: between the upper seats, below the tasks and bounties, clear of all small buttons. */
const PLACE = [0, 136] as const;

const task = prefab(GrowthTasksGameItem, () => {
  const points = pointStar(52, 20);
  const taskName = text('', 20, { style: 'ink', align: 0, maxWidth: 150 });
  const taskDesc = text('', 18, { style: 'ink', colour: '#2f5c8c', align: 0, maxWidth: 150 });
  const { node: rewards, propNodes } = rewardRow(2);
  const node = group(
    TASK,
    points.node.at(-138, 0),
    taskName.at(-108, 13),
    taskDesc.at(-108, -13),
    rewards.at(104, 0, { scale: 0.95 }),
  );
  return { node, activityLabel: points.label, taskName, taskDesc, propNodes };
});

export default prefab(GrowthTasksGame, (it) => {
  const mContent = column(0);
  const ground = rowGround(SIZE, 'ready');
  const countDownLabel = text('', 20, { style: 'white', maxWidth: SIZE[0] - 24 });
  const touchNode = group(SIZE, ground, mContent, countDownLabel);
  const fit = () => {
    ground.height = touchNode.height;
    mContent.y = touchNode.height / 2 - 4 - mContent.height / 2;
    countDownLabel.y = 22 - touchNode.height / 2;
  };
  mContent.on('sizechange', fit);
  pressable(touchNode, () => it.tap());
  const node = group(SIZE, touchNode).at(...PLACE);
  return { node: moving(node, popIn(), { loop: false }), touchNode, mContent, itemNode: task, countDownLabel };
});
