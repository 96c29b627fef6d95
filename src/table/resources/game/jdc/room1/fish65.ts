// The unicorn, in the light of its horn.
import { plainPrefab } from '../../../../../engine/prefab';
import { moving, rays, spin } from '../../../../../ui';
import { classicFigure } from '../../../../bosses/classicFigure';
import { asFish } from '../asFish';
import { fishArt } from '../fishArt';

const light = () => moving(rays(210, 14, '#ffffff #ff9ae8 #b06bff', 0.5), spin(15));

/**
 * Art and light go in as functions, so this file builds neither itself. The exclamation mark
 * counts on fishArt knowing type 65.
 */
export default plainPrefab(() =>
  asFish(
    'fish65',
    65,
    classicFigure(() => fishArt(65)!, light),
  ),
);
