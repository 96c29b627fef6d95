// The unicorn as it swims in the sea.
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { moving, rays, spin } from '../../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { classicFigure, vanishing } from '../../../../../classicFigure';

const light = () => moving(rays(210, 14, '#ffffff #ff9ae8 #b06bff', 0.5), spin(15));

export default plainPrefab(() =>
  asFish(
    'fish65',
    65,
    classicFigure(() => fishArt(65)!, light, { disappear: vanishing }),
  ),
);
