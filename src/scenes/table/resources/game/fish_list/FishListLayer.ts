// The window of the pay table, with its two pages.

import { prefab } from '#engine/prefab';
import { FishListLayer } from '#scenes/table/payTable/FishListLayer';
import { column, floating, grid, icon, LARGE, moving, panel, scroll, tab, tabGroup } from '#ui';

const PAGE = [692, 440] as const;

export default prefab(FishListLayer, (list) => {
  const tabs = [
    tab('fishList_normal', () => list.normalBtnClick()),
    tab('fishList_boss', () => list.bossBtnClick()),
  ] as const;
  tabGroup(tabs);
  tabs[0].isChecked = true;
  const normalFish = grid(5, [14, 12]);
  const bossFish = grid(3, [20, 16]);
  const normalNode = scroll(PAGE, normalFish).at(74, -18);
  const bossNode = scroll(PAGE, bossFish).at(74, -18);
  const host = moving(icon('seaGod', 133).at(-352, -140), floating(6, 3));
  const tabColumn = column(14, [...tabs]).at(-352, 130);
  return {
    node: panel('fishList_title', LARGE, [tabColumn, host, normalNode, bossNode], () => list.closeBtnClick()),
    normalNode,
    bossNode,
    normalFish,
    bossFish,
  };
});
