/*
 * Builds the mall's window: two tabs and a figure on the left, the VIP road on top and a scrolling
 * grid of goods below it. The grid starts empty; `MallLayer` receives it together with the builder
 * of a tile and the heaps of gold and diamonds. Presses on the tabs, the privileges button and the
 * close button go back to methods of `mall`.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import {
  bar,
  button,
  column,
  face,
  floating,
  glow,
  grid,
  group,
  icon,
  LARGE,
  moving,
  panel,
  type Size,
  scroll,
  tab,
  tabGroup,
  text,
} from '#ui';
import { coinHeap } from '#ui/table';
import { MallLayer } from '../../../mall/MallLayer';
import { roadFace } from '../../hall/vipRoadFace';
import createGood from './MallGood';
import { DIAMOND_PILES, GOLD_PILES } from './piles';

const ROAD: Size = [682, 62];
/** Room around the list for stars and ribbons that stand out over the edges of the goods. */
const RIM = 16;

/** The figure beside the goods. */
const keeper = () =>
  group(
    [150, 170],
    glow(96, '255,200,80', 0.6),
    moving(icon('octopusKing', 143), floating(5)).at(0, 4),
    coinHeap('many', 80).at(0, -70),
    icon('gem', 30).at(52, -66, { angle: -14 }),
  );

export default prefab(MallLayer, (mall) => {
  const toggle1 = tab('mall_tabGold', () => mall.goldBtnClick());
  const toggle2 = tab('mall_tabDiamond', () => mall.diamondBtnClick());
  tabGroup([toggle1, toggle2]);

  // a node without a size, since the shields of some levels have wings
  const lvLeft = new Node().at(-290, 0);
  // The two levels stand 50 beyond the ends of the bar, which runs from -240 to 100.
  const lvRight = new Node().at(150, 0);
  const needMoney = text('', 18, { maxWidth: 340 }).at(-70, 15);
  const progressBar = bar([340, 22], 0, '', 'gold').at(-70, -13);
  const vipNotMaxNode = new Node().add(lvLeft, lvRight, needMoney, progressBar);
  // It lies on the same stretch of the road as `vipNotMaxNode`, so just one of the two may be
  // visible at a time.
  const vipMaxNode = text('mall_vipMax', 26, { style: 'gold', maxWidth: 440 }).at(-72, 0);
  const privileges = button('yellow', 'hall_vip', () => mall.checkVipPrivilege(), [124, 46, 22]);
  const road = group(ROAD, face(roadFace(...ROAD)), vipNotMaxNode, vipMaxNode, privileges.at(266, 2));

  // Three tiles of 218 with two gaps of 14 make 682, exactly the width of the road; a change to
  // one of these numbers needs the others to follow.
  const layoutNode = grid(3, 14);
  layoutNode.padding = RIM;
  // The view is wider by the rim on both sides, 682 + 32 = 714, so that the goods still line up
  // with the road.
  const shelves = scroll([ROAD[0] + RIM * 2, 418], layoutNode);
  const node = panel(
    'mall_title',
    LARGE,
    [column(12, [toggle1, toggle2]).at(-349, 152), keeper().at(-349, -144), road.at(73, 187), shelves.at(73, -53)],
    () => mall.closeBtnClick(),
  );
  return {
    node,
    toggle1,
    toggle2,
    goodPrefab: createGood,
    layoutNode,
    vipMaxNode,
    vipNotMaxNode,
    lvLeft,
    lvRight,
    progressBar,
    progressText: progressBar.label!,
    needMoney,
    goldSF: GOLD_PILES,
    diamondSF: DIAMOND_PILES,
  };
});
