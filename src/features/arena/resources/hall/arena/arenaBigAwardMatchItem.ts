import { prefab } from '#engine/prefab';
import { group, row, type Size } from '#ui';
import { ArenaBigAwardMatchItem } from '../../../ArenaBigAwardMatchItem';
import createCell, { CELL } from './arenaBigAwardMatchItemCell';

const BANDS = 4;
/** From one band to the next; the arrows at both sides need the rest. */
const APART = 155;
export const PAGE: Size = [644, CELL[1] + 8];

export default prefab(ArenaBigAwardMatchItem, () => {
  const cells = Array.from({ length: BANDS }, () => createCell());
  const bands = cells.map(({ node }, i) => node.place({ name: `cell${i}` }));
  return { node: group(PAGE, row(APART - CELL[0], bands)), cells };
});
