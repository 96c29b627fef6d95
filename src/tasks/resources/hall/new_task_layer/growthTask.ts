import padlock from '@lobehub/fluent-emoji-3d/assets/1f512.webp';
import { prefab } from '../../../../engine/prefab';
import { button, column, face, icon, pill, text } from '../../../../ui';
import { plateFace } from '../../../../ui/surfaces';
import { ChengZhangRenWuItem1 } from '../../../ChengZhangRenWuItem1';
import { claimedMark, ROW_HEIGHT, rewardRow, taskRow, taskWords } from './taskPieces';

export const WIDTH = 552;
/** Rims of the medals, the plainest first. */
const QUALITIES = ['#d8f3ff', '#7dea6a', '#d59bff', '#ffd24a'];

export default prefab(ChengZhangRenWuItem1, (it) => {
  const qualitySpriteFrames = QUALITIES.map((colour) => plateFace(60, colour));
  const qualityBg = face(qualitySpriteFrames[0]!);
  const huoyueduLabel = text('', 21, { style: 'gold', maxWidth: 44 });
  const words = taskWords(196);
  const rewards = rewardRow(2);
  const lingquBtn = button('green', 'common_claim', () => it.lingquClick(), [104, 44]);
  const jinXingZhong = button('blue', 'common_go', () => it.goClick(), [104, 44]).node;
  const yilingqu = claimedMark();
  const zhezhaoxia = pill([WIDTH, ROW_HEIGHT], { fill: 'rgba(10,34,84,.34)', line: 'rgba(0,0,0,0)', radius: 20 });
  const suoziLabel = text('', 14, { style: 'white', maxWidth: 108 });
  const suoNode = column(0, [icon(padlock, 40), suoziLabel]);
  const { node, ground } = taskRow(
    [WIDTH, ROW_HEIGHT],
    qualityBg.at(-239, 0),
    face(plateFace(49)).at(-239, 0),
    huoyueduLabel.at(-239, 0),
    words.node.at(-106, 0),
    rewards.node.at(62, 0),
    zhezhaoxia,
    ...[lingquBtn.node, jinXingZhong, yilingqu, suoNode].map((item) => item.at(208, 0)),
  );
  return {
    node,
    ground,
    huoyueduLabel,
    jinduBar: words.progress,
    taskName: words.taskName,
    taskDesc: words.taskDesc,
    jinduLabel: words.jinduLabel,
    lingquBtn,
    jinXingZhong,
    yilingqu,
    propNodes: rewards.propNodes,
    zhezhaoxia,
    suoNode,
    suoziLabel,
    qualityBg,
    qualitySpriteFrames,
  };
});
