/*
 * Lays out the window of the VIP levels and wires its buttons to the VipTeQuanLayer passed in as
 * `it`. A list of cards fills the middle, a page of text can lie over its right part, and a strip
 * below holds the progress and the way to the shop. Row and column start empty: the returned
 * record carries the makers of cards and lines beside the places they go to.
 */
import { prefab } from '../../../engine/prefab';
import {
  bar,
  button,
  column,
  face,
  group,
  LARGE,
  panel,
  pill,
  row,
  rowGround,
  type Size,
  scroll,
  text,
} from '../../../ui';
import { STEP, VipTeQuanLayer } from '../../vip/VipTeQuanLayer';
import createCell, { CARD } from './VipCell';
import { roadFace } from './vipRoadFace';

const LIST: Size = [828, CARD[1] + 8];
const PAGE: Size = [560, CARD[1]];
const ROAD: Size = [828, 74];
const LINE = 500;

/** A privilege on the light ground of a page. */
function line(number: number, words: string) {
  const label = text('', 20, { style: 'ink', rich: true, wrap: LINE - 56, align: 0 });
  label.text = words;
  // Measured only after the words are in, since their wrapping decides it. The mark, 32 high,
  // needs the minimum: a label 20 high gives 38, one of 60 gives 70.
  const height = Math.max(38, label.height + 10);
  const mark = group(
    [32, 32],
    pill([32, 32], { fill: '#f59a1c', line: '#fff3cf' }),
    text(number, 17, { style: 'white' }),
  );
  return group([LINE, height], mark.at(16 - LINE / 2, 0), label.at(46 - LINE / 2, 0));
}

export default prefab(VipTeQuanLayer, (it) => {
  // The gap is what STEP leaves beside a card, so neighbours stand exactly STEP apart.
  const allNodeLayout = row(STEP - CARD[0]);
  const allNodeScrollView = scroll(LIST, allNodeLayout, true);
  const descLayout = column(4);
  const lines = scroll([PAGE[0] - 24, PAGE[1] - 28], descLayout);
  const pageNode = group(PAGE, rowGround(PAGE), lines);
  const AllNodeBg = group([LIST[0], LIST[1]], allNodeScrollView, pageNode.at(118, 0, { active: false }));
  const leftArr = button('yellow', '‹', () => it.leftArrBtn(), [54, 64, 44]).node;
  const rightArr = button('yellow', '›', () => it.rightArrBtn(), [54, 64, 44]).node;

  const needMoney = text('', 17, { maxWidth: 520 }).at(0, 17);
  const progressBar = bar([540, 22], 0, '', 'gold').at(0, -13);
  const NotMaxLv = group([560, 74], needMoney, progressBar).at(-110, 0);
  // Shares its place with NotMaxLv, and neither is hidden here: the layer has to show just one.
  const MaxLv = text('mall_vipMax', 25, { style: 'gold', maxWidth: 560 }).at(-110, 0);
  const recharge = button('green', 'vip_recharge', () => it.goToShopLayer(), [190, 52, 25]);
  recharge.node.name = 'recharge';
  const road = group(ROAD, face(roadFace(...ROAD)), NotMaxLv, MaxLv, recharge.node.at(296, 2));
  const node = panel(
    'vip_title',
    LARGE,
    [AllNodeBg.at(0, 42), road.at(0, -206), leftArr.at(-474, 42), rightArr.at(474, 42)],
    () => it.closeBtnClick(),
  );
  return {
    node,
    VipCell: createCell,
    VipText: line,
    allNodeScrollView,
    cards: allNodeScrollView.scroller,
    allNodeLayout,
    pageNode,
    page: lines.scroller,
    descLayout,
    AllNodeBg,
    leftArr,
    rightArr,
    NotMaxLv,
    MaxLv,
    progressBar,
    vipLabel: progressBar.label!,
    needMoney,
  };
});
