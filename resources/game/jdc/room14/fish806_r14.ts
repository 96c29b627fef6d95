// The thunder bear in the sea.
import { plainPrefab } from '../../../../src/engine/prefab';
import { Skeleton } from '../../../../src/engine/skeleton';
import { bearFigure } from '../../../../src/table/bosses/thunderBear/bearFigure';
import { group } from '../../../../src/ui';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

/**
 * SIZE serves twice, as the width of the picture and as the side of the square box around the
 * figure, so both change together.
 */
const [TYPE, ROOM, SIZE] = [806, 14, 250];

export default plainPrefab(() => {
  // The picture goes in as a function that bearFigure can call. The `!` holds as long as LOOKS has
  // an entry for 806.
  const figure = new Skeleton(bearFigure(() => fishArt(TYPE, ROOM, SIZE)!));
  return asFish('fish806_r14', TYPE, group([SIZE, SIZE], figure));
});
