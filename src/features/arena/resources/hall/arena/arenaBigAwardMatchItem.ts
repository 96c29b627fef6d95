import { prefab } from '../../../../../engine/prefab';
import { group, type Size } from '../../../../../ui';
import { ArenaBigAwardMatchItem } from '../../../ArenaBigAwardMatchItem';
import createCell, { CELL } from './arenaBigAwardMatchItemCell';

/** Where the four bands stand, from left to right. */
const PLACES = [0, 161, 322, 483];
export const PAGE: Size = [644, CELL[1] + 8];

export default prefab(ArenaBigAwardMatchItem, () => {
  const cells = PLACES.map(() => createCell());
  const left = (PAGE[0] - 161) / 2;
  return {
    node: group(PAGE, ...cells.map(({ node }, i) => node.at(PLACES[i]! - left, 0, { name: `cell${i}` }))),
    cells,
  };
});
