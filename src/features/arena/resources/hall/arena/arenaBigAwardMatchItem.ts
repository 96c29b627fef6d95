import { prefab } from '../../../../../engine/prefab';
import { group, type Size } from '../../../../../ui';
import { ArenaBigAwardMatchItem } from '../../../ArenaBigAwardMatchItem';
import createCell, { CELL } from './arenaBigAwardMatchItemCell';

const BANDS = 4;
/** From one band to the next; the arrows at both sides need the rest. */
const APART = 155;
export const PAGE: Size = [644, CELL[1] + 8];

export default prefab(ArenaBigAwardMatchItem, () => {
  const cells = Array.from({ length: BANDS }, () => createCell());
  return {
    node: group(PAGE, ...cells.map(({ node }, i) => node.at((i - (BANDS - 1) / 2) * APART, 0, { name: `cell${i}` }))),
    cells,
  };
});
