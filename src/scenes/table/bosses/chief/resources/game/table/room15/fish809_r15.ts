// The chief as he swims in the sea.
import { plainPrefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group } from '#ui';
import { chiefFigure } from '../../../../chiefFigure';

const TYPE = 809;
const SIZE = 290;

export default plainPrefab(() => {
  const figure = new Skeleton(chiefFigure(() => fishArt(TYPE, SIZE)!));
  return asFish('fish809_r15', TYPE, group([SIZE, SIZE], figure));
});
