// The treasure furnace as it swims. It falls into the sea, and can be hit when it has landed.
import { backOut, sineIn } from '#engine/ease';
import { plainPrefab } from '#engine/prefab';
import { classicFigure, vanishing } from '#scenes/table/bosses/classicFigure';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { clip, glow } from '#ui';
import { species } from '../../../../species';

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
      light: {
        opacity: [
          [0, 0],
          [LANDS, 0],
          [LANDS + 0.2, 1],
        ],
      },
    },
    { events: [[LANDS, 'hittable']] },
  ),
  /** Boils faster and faster, until it erupts. */
  die: clip<'burst'>(
    {
      body: {
        scaleY: [
          [0, 1],
          [0.16, 0.78],
          [0.32, 1.12],
          [0.46, 0.8],
          [0.6, 1.16],
          [0.72, 0.76],
          [0.95, 1.34, backOut],
          [1.1, 0.8],
          [1.3, 1],
          [1.6, 0.1, sineIn],
        ],
        scaleX: [
          [0, 1],
          [0.16, 1.16],
          [0.32, 0.92],
          [0.46, 1.16],
          [0.6, 0.9],
          [0.72, 1.2],
          [0.95, 0.86, backOut],
          [1.1, 1.12],
          [1.3, 1],
          [1.6, 0.1, sineIn],
        ],
      },
      light: {
        scale: [
          [0, 1],
          [0.95, 2.2, sineIn],
          [1.6, 0.2],
        ],
      },
    },
    {
      events: [
        [0.16, 'burst'],
        [0.46, 'burst'],
        [0.72, 'burst'],
        [0.95, 'burst'],
      ],
    },
  ),
  disappear: vanishing,
};

export default plainPrefab(() =>
  asFish(
    'fish44',
    species.type,
    classicFigure(
      () => fishArt(species.type)!,
      () => glow(190, '255,120,40', 0.8),
      ANIMATIONS,
    ),
  ),
);
