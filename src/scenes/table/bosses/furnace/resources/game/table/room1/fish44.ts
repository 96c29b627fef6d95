// The treasure furnace as it swims. It comes down from afar, and can be hit when it has landed.
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { plainPrefab } from '#engine/prefab';
import { classicFigure } from '#scenes/table/bosses/classicFigure';
import { leapingOut } from '#scenes/table/bosses/gettingAway';
import { asFish } from '#scenes/table/resources/game/table/asFish';
import { fishArt } from '#scenes/table/resources/game/table/fishArt';
import { clip, glow } from '#ui';
import { species } from '../../../../species';

/** Seconds until it has landed. */
const LANDS = 0.5;
/** How far above its place it is first seen: the signs at the upper edge never cover its face. */
const ABOVE = 150;
/** Seconds until it shoots out of the sea when nobody has caught it. */
const BLOWS_OFF = 0.6;

const ANIMATIONS = {
  appear: clip<'hittable'>(
    {
      body: {
        y: [
          [0, ABOVE],
          [LANDS, 0, sineIn],
        ],
        scaleX: [
          [0, 0.1],
          [LANDS, 1],
        ],
        scaleY: [
          [0, 0.1],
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
  /** Floats, crouches, and leaps twice with its mouth wide open, so that gold flies out. */
  idle: clip<'boast' | 'spits'>(
    {
      body: {
        y: [
          [0, 0],
          [1, 10, sineInOut],
          [2, 0, sineInOut],
          [2.3, 0],
          [2.55, 64, quadOut],
          [2.8, 0, sineIn],
          [3, 0],
          [3.2, 40, quadOut],
          [3.4, 0, sineIn],
        ],
        scaleY: [
          [2, 1],
          [2.3, 0.78, sineInOut],
          [2.45, 1.14],
          [2.8, 1],
          [2.88, 0.8],
          [3.1, 1.08],
          [3.4, 1],
          [3.48, 0.86],
          [3.8, 1, backOut],
        ],
        angle: [
          [2.3, 0],
          [2.55, -10, quadOut],
          [2.8, 0, sineIn],
          [3, 0],
          [3.2, 10, quadOut],
          [3.4, 0, sineIn],
        ],
      },
    },
    {
      events: [
        [2.3, 'boast'],
        [2.5, 'spits'],
        [3.1, 'spits'],
      ],
    },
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
  /** Shoots up on its own steam, which glows below it. */
  disappear: clip<'blowsOff'>(
    {
      body: leapingOut(BLOWS_OFF),
      light: {
        y: [
          [BLOWS_OFF, 0],
          [BLOWS_OFF + 0.1, -60],
          [BLOWS_OFF + 0.7, 760, sineIn],
        ],
        scaleY: [
          [BLOWS_OFF, 1],
          [BLOWS_OFF + 0.2, 2.2],
        ],
      },
    },
    { events: [[BLOWS_OFF, 'blowsOff']] },
  ),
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
