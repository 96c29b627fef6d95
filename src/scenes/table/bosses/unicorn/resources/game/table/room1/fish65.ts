// The unicorn as it swims in the sea.

import { quadOut, sineIn, sineOut } from '#engine/ease';
import { plainPrefab } from '#engine/prefab';
import { classicFigure, vanishing } from '#scenes/table/bosses/classicFigure';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { clip, moving, rays, spin } from '#ui';
import { species } from '../../../../species';

const light = () => moving(rays(210, 14, '#ffffff #ff9ae8 #b06bff', 0.5), spin(15));

/** Rears up, and leaps into its own light, head over heels. */
const die = clip({
  body: {
    angle: [
      [0, 0],
      [0.16, 8],
      [0.45, -34, quadOut],
      [0.75, -30],
      [1.8, -390, sineIn],
    ],
    x: [
      [0.75, 0],
      [1.1, -60, sineOut],
      [1.8, 0, sineIn],
    ],
    y: [
      [0, 0],
      [0.16, -18],
      [0.45, 46, quadOut],
      [0.75, 30],
      [1.1, 64, sineOut],
      [1.8, 0, sineIn],
    ],
    scale: [
      [1.1, 1],
      [1.8, 0.12, sineIn],
    ],
  },
  light: {
    scale: [
      [0, 1],
      [0.75, 1.7, quadOut],
      [1.5, 1.7],
      [1.8, 0.1, sineIn],
    ],
  },
});

export default plainPrefab(() =>
  asFish(
    'fish65',
    species.type,
    classicFigure(() => fishArt(species.type)!, light, { die, disappear: vanishing }),
  ),
);
