// The thunder bear as it swims in the sea.

import { plainPrefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group } from '#ui';
import { bearFigure } from '../../../../bearFigure';
import { species } from '../../../../species';

const SIZE = 250;

export default plainPrefab(() => {
  const figure = new Skeleton(bearFigure(() => fishArt(species.type, SIZE)!));
  return asFish('fish806_r14', species.type, group([SIZE, SIZE], figure));
});
