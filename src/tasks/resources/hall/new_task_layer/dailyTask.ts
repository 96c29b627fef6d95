import { prefab } from '../../../../engine/prefab';
import { button } from '../../../../ui';
import { MeiRiRenWuItem } from '../../../MeiRiRenWuItem';
import { claimedMark, pointStar, ROW_HEIGHT, rewardRow, taskRow, taskWords } from './taskPieces';

export default prefab(MeiRiRenWuItem, (it) => {
  const star = pointStar(54, 19);
  const words = taskWords(250);
  const rewards = rewardRow(3);
  const lingquBtn = button('green', 'common_claim', () => it.lingquClick()).node;
  const qianwangBtn = button('blue', 'common_go', () => it.goClick()).node;
  const yilingqu = claimedMark();
  const { node, ground } = taskRow(
    [682, ROW_HEIGHT],
    star.node.at(-300, 0),
    words.node.at(-138, 0),
    rewards.node.at(106, 0),
    ...[lingquBtn, qianwangBtn, yilingqu].map((item) => item.at(268, 0)),
  );
  return {
    node,
    ground,
    huoyueduLabel: star.label,
    arrowNode: star.node,
    taskName: words.taskName,
    taskDesc: words.taskDesc,
    jinduLabel: words.jinduLabel,
    jinduBar: words.progress,
    lingquBtn,
    qianwangBtn,
    yilingqu,
    propNodes: rewards.propNodes,
  };
});
