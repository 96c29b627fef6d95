import { prefab } from '#engine/prefab';
import { button } from '#ui';
import { DailyTasksItem } from '../../../DailyTasksItem';
import { claimedMark, pointStar, ROW_HEIGHT, rewardRow, taskRow, taskWords } from './taskPieces';

export default prefab(DailyTasksItem, (it) => {
  const star = pointStar(54, 19);
  const words = taskWords(250);
  const rewards = rewardRow(3);
  const claimBtn = button('green', 'common_claim', () => it.claimClick()).node;
  const goToBtn = button('blue', 'common_go', () => it.goClick()).node;
  const claimedNode = claimedMark();
  const { node, ground } = taskRow(
    [682, ROW_HEIGHT],
    star.node.at(-300, 0),
    words.node.at(-138, 0),
    rewards.node.at(106, 0),
    ...[claimBtn, goToBtn, claimedNode].map((item) => item.at(268, 0)),
  );
  return {
    node,
    ground,
    activityPointsLabel: star.label,
    arrowNode: star.node,
    taskName: words.taskName,
    taskDesc: words.taskDesc,
    taskProgressLabel: words.taskProgressLabel,
    taskProgressBar: words.progress,
    claimBtn,
    goToBtn,
    claimedNode,
    propNodes: rewards.propNodes,
  };
});
