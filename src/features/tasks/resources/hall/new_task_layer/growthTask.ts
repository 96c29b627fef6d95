import { prefab } from '#engine/prefab';
import { button, column, face, icon, pill, text } from '#ui';
import { plateFace } from '#ui/surfaces';
import { GrowthTask } from '../../../GrowthTask';
import { claimedMark, ROW_HEIGHT, rewardRow, taskRow, taskWords } from './taskPieces';

export const WIDTH = 552;
/** The colours of the medals' rims, by quality. */
const QUALITIES = ['#d8f3ff', '#7dea6a', '#d59bff', '#ffd24a'];

export default prefab(GrowthTask, (it) => {
  const qualitySpriteFrames = QUALITIES.map((colour) => plateFace(60, colour));
  const qualityBg = face(qualitySpriteFrames[0]!);
  const activityPointsLabel = text('', 21, { style: 'gold', maxWidth: 44 });
  const words = taskWords(232);
  const rewards = rewardRow(2);
  const claimBtn = button('green', 'common_claim', () => it.claimClick(), [100, 44]);
  const underwayMark = text('task_underway', 18, { style: 'ink', colour: '#2f5c8c', maxWidth: 104 });
  const claimedNode = claimedMark();
  const lowerDimMask = pill([WIDTH, ROW_HEIGHT], { fill: 'rgba(10,34,84,.34)', line: 'rgba(0,0,0,0)', radius: 20 });
  const taskLockLabel = text('', 14, { style: 'white', maxWidth: 108 });
  const taskLockNode = column(0, [icon('padlock', 40), taskLockLabel]);
  const { node, ground } = taskRow(
    [WIDTH, ROW_HEIGHT],
    qualityBg.at(-239, 0),
    face(plateFace(49)).at(-239, 0),
    activityPointsLabel.at(-239, 0),
    words.node.at(-88, 0),
    rewards.node.at(96, 0),
    lowerDimMask,
    ...[claimBtn.node, underwayMark, claimedNode, taskLockNode].map((item) => item.at(214, 0)),
  );
  return {
    node,
    ground,
    activityPointsLabel,
    taskProgressBar: words.progress,
    taskName: words.taskName,
    taskDesc: words.taskDesc,
    taskProgressLabel: words.taskProgressLabel,
    claimBtn,
    underwayMark,
    claimedNode,
    propNodes: rewards.propNodes,
    lowerDimMask,
    taskLockNode,
    taskLockLabel,
    qualityBg,
    qualitySpriteFrames,
  };
});
