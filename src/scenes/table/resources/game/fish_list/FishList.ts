// The board with the whole pay table.

import { prefab } from '#engine/prefab';
import { FishList } from '#scenes/table/payTable/FishList';
import { column, grid, LARGE, panel, scroll } from '#ui';

export default prefab(FishList, (list) => {
  const layoutNode = grid(6, [14, 12]);
  const specialNode = grid(4, [14, 12]);
  const board = scroll([830, 440], column(16, [layoutNode, specialNode])).at(0, -18);
  return { node: panel('fishList_title', LARGE, [board], () => list.onCloseClick()), layoutNode, specialNode };
});
