// The orangutan as it swims in the sea.

import { plainPrefab } from '#engine/prefab';
import { Skeleton } from '#engine/skeleton';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { group } from '#ui';
import { onVine } from '../../../../onVine';
import { orangutanFigure } from '../../../../orangutanFigure';
import { species } from '../../../../species';

const { type, look } = species;

export default plainPrefab(() => {
  const figure = new Skeleton(orangutanFigure(() => onVine(fishArt(type)!)));
  return asFish('fish808_r15', type, group([look.size, look.size], figure));
});
