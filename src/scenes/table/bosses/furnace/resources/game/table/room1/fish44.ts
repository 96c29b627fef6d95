// The treasure furnace as it swims. It falls into the sea, and can be hit when it has landed.
import { backOut, sineIn } from '../../../../../../../../engine/ease';
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { clip, glow } from '../../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { classicFigure, vanishing } from '../../../../../classicFigure';

/** Seconds until it has landed. */
const LANDS = 0.9;

const ANIMATIONS = {
  appear: clip<'hittable'>(
    {
      body: {
        y: [
          [0, 480],
          [LANDS, 0, sineIn],
        ],
        scaleY: [
          [LANDS, 1],
          [LANDS + 0.1, 0.75],
          [LANDS + 0.6, 1, backOut],
        ],
      },
    },
    { events: [[LANDS, 'hittable']] },
  ),
  disappear: vanishing,
};

export default plainPrefab(() =>
  asFish(
    'fish44',
    44,
    classicFigure(
      () => fishArt(44)!,
      () => glow(190, '255,120,40', 0.8),
      ANIMATIONS,
    ),
  ),
);
