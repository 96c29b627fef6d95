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
