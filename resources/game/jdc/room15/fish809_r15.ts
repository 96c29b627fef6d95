// The chief of the tribes in the sea.
import { plainPrefab } from '../../../../src/engine/prefab';
import { Skeleton } from '../../../../src/engine/skeleton';
import { chiefFigure } from '../../../../src/table/bosses/chief/chiefFigure';
import { group } from '../../../../src/ui';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

/**
 * SIZE sets the width of the picture and the square box alike, so the box keeps pace with the
 * figure.
 */
const [TYPE, ROOM, SIZE] = [809, 15, 290];

export default plainPrefab(() => {
  // The picture is made when chiefFigure calls the function. Without an entry for 809 in LOOKS it
  // would be undefined, in spite of the `!`.
  const figure = new Skeleton(chiefFigure(() => fishArt(TYPE, ROOM, SIZE)!));
  return asFish('fish809_r15', TYPE, group([SIZE, SIZE], figure));
});
