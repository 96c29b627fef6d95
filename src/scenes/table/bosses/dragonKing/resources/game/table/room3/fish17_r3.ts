// The dragon king as he swims in his palace.
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { moving, rays, spin } from '../../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { classicFigure, dying } from '../../../../../classicFigure';

const light = () => moving(rays(250, 18, '#fff2a0 #ffc23d #ff7a3a', 0.5), spin(18));

export default plainPrefab(() =>
  asFish(
    'fish17_r3',
    17,
    classicFigure(() => fishArt(17)!, light, { die: dying(2.6) }),
  ),
);
