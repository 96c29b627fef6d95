// The snowman in the sea.
import { plainPrefab } from '../../../../src/engine/prefab';
import { Skeleton } from '../../../../src/engine/skeleton';
import { snowFigure } from '../../../../src/table/bosses/snowman/snowFigure';
import { group } from '../../../../src/ui';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

/**
 * SIZE is both the width of the picture and the side of the square that asFish receives, so the
 * two cannot drift apart.
 */
const [TYPE, ROOM, SIZE] = [807, 14, 250];

export default plainPrefab(() => {
  // snowFigure gets a function, not a finished node. fishArt gives undefined for a type without a
  // look, so 807 must stay in LOOKS.
  const figure = new Skeleton(snowFigure(() => fishArt(TYPE, ROOM, SIZE)!));
  return asFish('fish807_r14', TYPE, group([SIZE, SIZE], figure));
});
