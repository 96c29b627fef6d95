/*
 * Arranges the warehouse view: stored items on the left, the bag's items on the right, each side
 * with its own notice for when it is empty. The two buttons below run callbacks from the caller,
 * so this pane doesn't decide which view comes next.
 */
import { built } from '#engine/prefab';
import { button, group, icon, row } from '#ui';
import { chest } from '#ui/prizes/chests';
import { WarehousePane } from '../../../warehouse/WarehousePane';
import { SIZE } from './measures';
import { goodsCell, storeSide } from './pieces';

export const warehousePane = (close: () => void, openSafeBox: () => void) =>
  built(WarehousePane, () => {
    // Each half is 440 wide and centred 232 from the middle, which leaves a gap of 24 between
    // them.
    const left = storeSide('warehouse_title', chest(150, 'blue'), 'warehouse_empty');
    const right = storeSide('bag_title', icon('backpack', 110), 'warehouse_nothingToStore');
    const closeWareHouseBtn = button('blue', 'bag_back', close, [220, 56, 26]).node;
    const openSafeBoxBtn = button('yellow', 'bag_safeBox', openSafeBox, [220, 56, 26]).node;
    openSafeBoxBtn.name = 'openSafeBoxBtn';
    closeWareHouseBtn.name = 'closeWareHouseBtn';
    return {
      node: group(
        SIZE,
        left.node.at(-232, 30),
        right.node.at(232, 30),
        row(32, [closeWareHouseBtn, openSafeBoxBtn]).at(0, -208),
      ),
      keptGoods: left.goods,
      leftEmpty: left.empty,
      bagGoods: right.goods,
      rightEmpty: right.empty,
      goodsPrefab: goodsCell(94),
      openSafeBoxBtn,
    };
  });
