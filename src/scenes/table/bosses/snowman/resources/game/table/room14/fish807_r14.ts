// The snowman as he swims in the sea.
import { plainPrefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group } from '#ui';
import { snowFigure } from '../../../../snowFigure';

const TYPE = 807;
const SIZE = 250;

export default plainPrefab(() => {
  const figure = new Skeleton(snowFigure(() => fishArt(TYPE, SIZE)!));
  return asFish('fish807_r14', TYPE, group([SIZE, SIZE], figure));
});
