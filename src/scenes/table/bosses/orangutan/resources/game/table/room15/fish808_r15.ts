// The orangutan as it swims in the sea.
import { plainPrefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group } from '#ui';
import { orangutanFigure } from '../../../../orangutanFigure';

const TYPE = 808;
const SIZE = 270;

export default plainPrefab(() => {
  const figure = new Skeleton(orangutanFigure(() => fishArt(TYPE, SIZE)!));
  return asFish('fish808_r15', TYPE, group([SIZE, SIZE], figure));
});
