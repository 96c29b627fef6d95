// The orangutan in the sea.
import { plainPrefab } from '../../../../src/engine/prefab';
import { Skeleton } from '../../../../src/engine/skeleton';
import { orangutanFigure } from '../../../../src/table/bosses/orangutan/orangutanFigure';
import { group } from '../../../../src/ui';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

/**
 * One SIZE for the picture and for the square box around it; a larger figure needs a change here
 * and nowhere else in this prefab.
 */
const [TYPE, ROOM, SIZE] = [808, 15, 270];

export default plainPrefab(() => {
  // orangutanFigure gets a function that makes a new picture at each call. The `!` relies on 808
  // being in LOOKS.
  const figure = new Skeleton(orangutanFigure(() => fishArt(TYPE, ROOM, SIZE)!));
  return asFish('fish808_r15', TYPE, group([SIZE, SIZE], figure));
});
