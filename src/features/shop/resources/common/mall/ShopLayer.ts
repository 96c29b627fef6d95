/*
 * Builds the other form of the mall's window, with the goods in one horizontal list instead of a
 * grid. The tabs call `show` with their number, and `ShopLayer` gets the list, the parts of the
 * VIP road and the line of text under the goods. Here the levels are plain texts.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { bar, button, column, face, group, LARGE, panel, type Size, tab, tabGroup, text } from '#ui';
import { wideList } from '#ui/lists/ListViewCtrlHorizontal';
import { ShopLayer } from '../../../mall/ShopLayer';
import { roadFace } from '../../hall/vipRoadFace';
import createGood, { GOOD } from './GoodNode';

const ROAD: Size = [682, 78];

export default prefab(ShopLayer, (mall) => {
  // The position in the array is the tag: 0 for gold, 1 for diamonds. Reordering the words would
  // change what each tab shows.
  const typeBtn = ['mall_tabGold', 'mall_tabDiamond'].map((words, tag) => tab(words, () => mall.show(tag)));
  tabGroup(typeBtn);
  const [lvLeft, lvRight] = [text('', 20, { style: 'gold' }).at(-290, 0), text('', 20, { style: 'gold' }).at(150, 0)];
  const needMoney = text('', 17, { maxWidth: 340 }).at(-70, 16);
  const progressBar = bar([340, 22], 0, '', 'gold').at(-70, -14);
  const NotMaxLv = new Node().add(lvLeft, lvRight, needMoney, progressBar);
  const MaxLv = text('mall_vipMax', 26, { style: 'gold', maxWidth: 440 }).at(-72, 0);
  const privileges = button('yellow', 'hall_vip', () => mall.checkVipPrivilege(), [124, 46, 22]);
  const road = group(ROAD, face(roadFace(...ROAD)), NotMaxLv, MaxLv, privileges.at(266, 2));
  // A tile and its gap take 196 + 12 = 208, so a width of 682 shows three goods and part of a
  // fourth; while scrolling, up to five can be partly in view, as many as `spawnCount`.
  const goods = wideList(createGood, {
    size: [ROAD[0], GOOD[1] + 20],
    itemWidget: GOOD[0],
    spacing: 12,
    spawnCount: 5,
    rightNowLoad: true,
  });
  const limitEnoughLabel = text('', 18, { maxWidth: 600 });
  const node = panel(
    'mall_title',
    LARGE,
    [column(12, typeBtn).at(-349, 149), road.at(73, 173), goods.at(73, -30), limitEnoughLabel.at(73, -214)],
    () => mall.closeBtnClick(),
  );
  return {
    node,
    typeBtn,
    allNodeScrollView: goods,
    NotMaxLv,
    MaxLv,
    lvLeft,
    lvRight,
    needMoney,
    progressBar,
    vipLabel: progressBar.label!,
    limitEnoughLabel,
  };
});
