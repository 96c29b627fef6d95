/*
 * Builds the window of the VIP levels: a row of cards that scrolls between two arrows, a page of
 * numbered lines that can take the place of most of it, and below it the road to the next level.
 * The component gets `createCell` to make the cards itself, and the arrows, the recharge button
 * and the closing call its methods.
 */
import { prefab } from '#engine/prefab';
import { bar, button, face, group, LARGE, panel, row, type Size, scroll, text } from '#ui';
import { numberedLines } from '#ui/numberedLines';
import { STEP, VipPrivilegeLayer } from '../../vip/VipPrivilegeLayer';
import createCell, { CARD } from './VipCell';
import { roadFace } from './vipRoadFace';

/** Leaves room for the mark below the cards. */
const LIST: Size = [828, CARD[1] + 30];
/**
 * As high as a card, so that the page can stand beside one.
 */
const PAGE: Size = [560, CARD[1]];
const ROAD: Size = [828, 74];

export default prefab(VipPrivilegeLayer, (it) => {
  // The gap is what a card leaves of STEP, so neighbouring cards begin exactly STEP apart. A card
  // of another width doesn't change that distance.
  const allNodeLayout = row(STEP - CARD[0]);
  const allNodeScrollView = scroll(LIST, allNodeLayout, true);
  const page = numberedLines(PAGE);
  // The page reaches from 118 - 280 = -162 to 398. From the list's left edge at -414 that leaves
  // 252, enough for one card of 220.
  const AllNodeBg = group([LIST[0], LIST[1]], allNodeScrollView, page.at(118, 0, { active: false }));
  const leftArr = button('yellow', '‹', () => it.leftArrBtn(), [54, 64, 44]).node;
  const rightArr = button('yellow', '›', () => it.rightArrBtn(), [54, 64, 44]).node;

  const level = (x: number) => text('', 20, { style: 'gold', maxWidth: 90 }).at(x, 0);
  const [lvLeft, lvRight] = [level(-225), level(225)];
  const needMoney = text('', 17, { maxWidth: 340 }).at(0, 17);
  const progressBar = bar([340, 22], 0, '', 'gold').at(0, -13);
  const NotMaxLv = group([560, 74], lvLeft, lvRight, needMoney, progressBar).at(-110, 0);
  const MaxLv = text('mall_vipMax', 25, { style: 'gold', maxWidth: 560 }).at(-110, 0);
  const recharge = button('green', 'vip_recharge', () => it.goToShopLayer(), [190, 52, 25]);
  recharge.node.name = 'recharge';
  // NotMaxLv and MaxLv are both centred at -110 and would cover each other, so one of them has to
  // be hidden.
  const road = group(ROAD, face(roadFace(...ROAD)), NotMaxLv, MaxLv, recharge.node.at(296, 2));
  const node = panel(
    'vip_title',
    LARGE,
    [AllNodeBg.at(6, 42), road.at(0, -206), leftArr.at(-474, 42), rightArr.at(474, 42)],
    () => it.closeBtnClick(),
  );
  // `vipLabel` is the bar's own label; the `!` counts on `bar` making one even when its words are
  // empty.
  return {
    node,
    VipCell: createCell,
    allNodeScrollView,
    cards: allNodeScrollView.scroller,
    allNodeLayout,
    page,
    AllNodeBg,
    leftArr,
    rightArr,
    NotMaxLv,
    MaxLv,
    lvLeft,
    lvRight,
    progressBar,
    vipLabel: progressBar.label!,
    needMoney,
  };
});
