// The treasure furnace: it drops into the sea with a thud, and can be hit as soon as it stands.
import { backOut, sineIn } from '../../../../../../../engine/ease';
import { plainPrefab } from '../../../../../../../engine/prefab';
import { clip, glow } from '../../../../../../../ui';
import { asFish } from '../../../../../../resources/game/table/asFish';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { classicFigure } from '../../../../../classicFigure';

/** Seconds. */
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
  // it boils over, and its game goes on with it at once
  die: clip({
    body: {
      scaleX: [
        [0, 1],
        [0.15, 1.3, backOut],
        [0.3, 0.85],
        [0.45, 1.35],
        [0.7, 1.5],
      ],
      scaleY: [
        [0, 1],
        [0.15, 0.8, backOut],
        [0.3, 1.25],
        [0.45, 1.2],
        [0.7, 1.5],
      ],
      opacity: [
        [0.5, 1],
        [0.7, 0],
      ],
    },
  }),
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
