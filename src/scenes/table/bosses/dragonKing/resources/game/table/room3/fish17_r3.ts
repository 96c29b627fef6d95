// The dragon king as he swims in his palace.
import { plainPrefab } from '#engine/prefab';
import { classicFigure, dying } from '#scenes/table/bosses/classicFigure';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { moving, rays, spin } from '#ui';
import { species } from '../../../../species';

const light = () => moving(rays(250, 18, '#fff2a0 #ffc23d #ff7a3a', 0.5), spin(18));

export default plainPrefab(() =>
  asFish(
    'fish17_r3',
    species.type,
    classicFigure(() => fishArt(species.type)!, light, { die: dying(2.6) }),
  ),
);
