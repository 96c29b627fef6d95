/*
 * Puts the bag, the warehouse and the safe box into one window as three panes. Their buttons call
 * the component, which gets all three panes back to work with.
 */
import { prefab } from '#engine/prefab';
import { group, panel, ribbonTitle } from '#ui';
import { BagLayer } from '../../../BagLayer';
import { bagPane } from './bagPane';
import { HEIGHT, SIZE } from './measures';
import { safeBoxPane } from './safeBoxPane';
import { warehousePane } from './warehousePane';

export default prefab(BagLayer, (it) => {
  const bagLNode = bagPane(() => void it.openWareHouse());
  const wareHouseNode = warehousePane(
    () => it.closeWareHouse(),
    () => it.openSafeBox(),
  );
  const safeBoxNode = safeBoxPane(() => it.closeSafeBox());
  const titles = ['bag_title', 'warehouse_title', 'safeBox_title'];
  const panes = [bagLNode, wareHouseNode, safeBoxNode];
  // Titles and panes are paired by index, so both lists need the same order. Each ribbon belongs
  // to its pane and is shown or hidden with it.
  panes.forEach(({ node }, i) => node.put(ribbonTitle(titles[i]!).at(0, HEIGHT / 2 - 2)));
  const node = group(
    SIZE,
    panel('', SIZE, panes, () => it.closeBtnClick()),
  );
  return { node, bagLNode, wareHouseNode, safeBoxNode };
});
