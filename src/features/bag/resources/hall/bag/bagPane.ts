/*
 * Arranges the bag's main view: a scrolling shelf with four columns on the left, the button to the
 * warehouse beneath it, and the card with an item's details on the right. The component receives
 * the empty grid and a cell prefab to fill it with.
 */
import { built } from '#engine/prefab';
import { button, group } from '#ui';
import { BagPane } from '../../../BagPane';
import { itemCard } from './itemCard';
import { SIZE } from './measures';
import { goodsCell, shelf } from './pieces';

/** Builds the pane of the bag, with the warehouse's button below the items. */
export const bagPane = (openWarehouse: () => void) =>
  built(BagPane, () => {
    const { goods, pane } = shelf(4, [570, 414], 14);
    const toWarehouse = button('yellow', 'bag_warehouse', openWarehouse, [220, 56, 26]);
    toWarehouse.node.name = 'warehouseBtn';
    const card = itemCard();
    const items = [pane.at(-180, 24), toWarehouse.node.at(-180, -222), card.node.at(286, -16)];
    return { node: group(SIZE, ...items), goodsLayout: goods, goodsPrefab: goodsCell(118), card };
  });
