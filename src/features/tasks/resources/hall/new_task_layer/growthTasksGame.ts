import { prefab } from '../../../../../engine/prefab';
import { buttonLook, column, group, moving, popIn, pressable, rowGround, text } from '../../../../../ui';
import { GrowthTasksGame } from '../../../GrowthTasksGame';
import { GrowthTasksGameItem } from '../../../GrowthTasksGameItem';
import { pointStar, rewardRow } from './taskPieces';

/** The size of the banner. At a table it stands in the lower left corner, which is free and where nobody aims. */
const SIZE = [276, 96] as const;
/** What looks like a button; the whole banner takes the tap. */
const CLAIM = [156, 28] as const;
const PLACE = [-418, -193] as const;

const task = prefab(GrowthTasksGameItem, () => {
  const star = pointStar(38, 14);
  const taskName = text('', 17, { style: 'ink', align: 0, maxWidth: 196 });
  const taskDesc = text('', 14, { style: 'ink', colour: '#2f5c8c', align: 0, maxWidth: 196 });
  const rewards = rewardRow(2, 33); // the pictures are small, but their counts can still be read
  rewards.node.scale = 0.56;
  const node = group(
    [240, 76],
    star.node.at(-106, 10),
    taskName.at(-82, 18),
    taskDesc.at(-82, -2),
    rewards.node.at(88, -28),
  );
  return { node, activityLabel: star.label, taskName, taskDesc, propNodes: rewards.propNodes };
});

export default prefab(GrowthTasksGame, (it) => {
  const mContent = column(0);
  const ground = rowGround(SIZE, 'ready');
  const countDownLabel = text('', 18, { style: 'white', maxWidth: CLAIM[0] - 16 });
  const claim = buttonLook('green', countDownLabel, CLAIM);
  const touchNode = group(SIZE, ground, mContent.at(0, 12), claim);
  const fit = () => {
    ground.height = touchNode.height;
    claim.at(-44, 22 - touchNode.height / 2);
  };
  touchNode.on('sizechange', fit);
  fit();
  pressable(touchNode, () => it.tap());
  const node = group(SIZE, touchNode).at(...PLACE);
  return { node: moving(node, popIn(), { loop: false }), touchNode, mContent, itemNode: task, countDownLabel };
});
