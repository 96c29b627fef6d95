import { prefab } from '../../../../engine/prefab';
import { column, group, moving, popIn, pressable, rowGround, text } from '../../../../ui';
import { ChengZhangRenWuGame } from '../../../ChengZhangRenWuGame';
import { ChengZhangRenWuGameItem } from '../../../ChengZhangRenWuGameItem';
import { pointStar, rewardRow } from './taskPieces';

const SIZE = [340, 117] as const;

const task = prefab(ChengZhangRenWuGameItem, () => {
  const star = pointStar(46, 17);
  const taskName = text('', 18, { style: 'ink', align: 0, maxWidth: 150 });
  const taskDesc = text('', 14, { style: 'ink', colour: '#2f5c8c', align: 0, maxWidth: 150 });
  const rewards = rewardRow(2);
  const node = group(
    [324, 76],
    star.node.at(-136, 0),
    taskName.at(-108, 12),
    taskDesc.at(-108, -13),
    rewards.node.at(102, 0),
  );
  return { node, huoYueDuLabel: star.label, taskName, taskDesc, propNodes: rewards.propNodes };
});

export default prefab(ChengZhangRenWuGame, (it) => {
  const mContent = column(0);
  const ground = rowGround(SIZE, 'ready');
  const countDownLabel = text('', 17, { style: 'white', maxWidth: 300 });
  const touchNode = group(SIZE, ground, mContent.at(0, 14), countDownLabel.at(0, -42));
  touchNode.on('sizechange', () => {
    ground.height = touchNode.height;
    countDownLabel.y = 16 - touchNode.height / 2;
  });
  pressable(touchNode, () => it.tap());
  const node = group(SIZE, touchNode).at(-300, 110);
  return { node: moving(node, popIn(), { loop: false }), touchNode, mContent, itemNode: task, countDownLabel };
});
