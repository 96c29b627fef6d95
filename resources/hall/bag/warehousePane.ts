/*
 * Builds the warehouse page, with the store on the left and the bag on the right, each a storeSide
 * with cells and a text for when it is empty. WarehousePane receives the shelves to fill and the
 * cell to fill them with. The ways out of the page, back and to the safe box, are functions given
 * by the caller.
 */
import { WarehousePane } from '../../../src/bag/warehouse/WarehousePane';
import { prefab } from '../../../src/engine/prefab';
import { button, group, pill, row, type Size, text } from '../../../src/ui';
import { SIZE } from './measures';
import { goodsCell, shelf } from './pieces';

/**
 * With their middles at -232 and 232, two sides of 440 leave a gap of 24 between them.
 */
const SIDE: Size = [440, 376];

/** One side of a store: its name, its cells, and what is said while there are none. */
export function storeSide(title: string, emptyWords: string, columns = 4, size: Size = SIDE) {
  // The shelf is smaller than the side to leave room for the frame and the title: 440 by 376 gives
  // 424 by 318.
  const { goods, pane } = shelf(columns, [size[0] - 16, size[1] - 58]);
  const empty = text(emptyWords, 19, { style: 'plain', colour: '#bfeaff', wrap: size[0] - 90 }).at(0, -10);
  const node = group(
    size,
    pill(size, { fill: 'rgba(6,33,74,.4)', line: '#3f8fd6', radius: 22 }),
    text(title, 23, { style: 'white' }).at(0, size[1] / 2 - 26),
    pane.at(0, -22),
    empty,
  );
  return { node, goods, empty };
}

/**
 * The prefab is called at once, so the caller gets a finished page and not a prefab. Each call
 * builds a new one.
 */
export const warehousePane = (close: () => void, openSafeBox: () => void) =>
  prefab(WarehousePane, () => {
    const left = storeSide('warehouse_title', 'warehouse_empty');
    const right = storeSide('bag_title', 'warehouse_nothingToStore');
    // Only the node is kept, because it is the node that gets the name below and goes into the
    // row.
    const closeWareHouseBtn = button('blue', 'bag_back', close, [220, 56, 26]).node;
    const openSafeBoxBtn = button('yellow', 'bag_safeBox', openSafeBox, [220, 56, 26]).node;
    openSafeBoxBtn.name = 'openSafeBoxBtn';
    closeWareHouseBtn.name = 'closeWareHouseBtn';
    return {
      node: group(
        SIZE,
        left.node.at(-232, 30),
        right.node.at(232, 30),
        row(40, [closeWareHouseBtn, openSafeBoxBtn]).at(0, -208),
      ),
      leftLayout_CK: left.goods,
      leftEmpty: left.empty,
      rightLayout_CK: right.goods,
      rightEmpty: right.empty,
      goodsPre: goodsCell(94),
      openSafeBoxBtn,
    };
  })();
