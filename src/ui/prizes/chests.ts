// Treasure chests: closed, open, and full of coins.
import { face } from '../basics';
import { collage, stamp } from '../collage';
import { type Ctx, fillBox, fillCircle, GOLD, once, verticalGradient, wash, withShadow } from '../paint';

/** Light, middle and dark wood. */
const CHESTS = {
  wood: ['#ffb066', '#c75f1e', '#7d3210'],
  blue: ['#8fd4ff', '#2c7fe0', '#143f94'],
  violet: ['#e3a8ff', '#9440e0', '#4f1a94'],
} as const;
export type ChestColour = keyof typeof CHESTS;
export type ChestState = 'closed' | 'open' | 'full';

const INK = '#4a1c04';

/** Its pictures, for a chest that opens: `node.picture = chestFace('wood', 'full')`. */
export const chestFace = once((colour: ChestColour, state: ChestState) =>
  collage(
    100,
    84,
    16,
    (ctx) => {
      const [light, middle, dark] = CHESTS[colour];
      const open = state !== 'closed';
      const gilt = (top: number, bottom: number) => verticalGradient(ctx, top, bottom, ...GOLD);
      withShadow(ctx, 'rgba(0,10,40,.45)', 5, 3, () =>
        open ? fillBox(ctx, [2, 36, 96, 47], [8, 8, 14, 14], INK) : fillBox(ctx, [2, 4, 96, 79], [30, 30, 14, 14], INK),
      );
      if (open) {
        paintLid(ctx, gilt(-8, 30));
        if (state === 'full') paintHoard(ctx);
      } else {
        fillBox(ctx, [5.5, 7.5, 89, 38], [26, 26, 3, 3], verticalGradient(ctx, 6, 46, light, middle));
        fillBox(ctx, [15, 11, 70, 10], 8, 'rgba(255,255,255,.4)');
      }
      fillBox(ctx, [5.5, 44, 89, 35.5], [3, 3, 11, 11], verticalGradient(ctx, 42, 82, middle, dark));
      wash(ctx, [6, 61, 88, 2.4], 'rgba(0,0,0,.16)');
      // two bands, which run over the lid when it is closed
      for (const x of [18, 71]) {
        fillBox(ctx, [x - 1.5, open ? 44 : 7.5, 14, open ? 35 : 72], 2, INK);
        fillBox(ctx, [x, open ? 44 : 8, 11, open ? 35 : 71], 2, gilt(4, 82));
      }
      // rim and lock
      fillBox(ctx, [1.5, 39.5, 97, 12], 5, INK);
      fillBox(ctx, [3.5, 41.3, 93, 8.4], 3.6, gilt(40, 51));
      fillBox(ctx, [38, 36, 24, 25], [6, 6, 12, 12], INK);
      fillBox(ctx, [40.2, 38, 19.6, 20.6], [4.5, 4.5, 10, 10], gilt(36, 60));
      fillCircle(ctx, 50, 46, 3.4, INK);
      wash(ctx, [48.5, 46, 3, 8], INK);
    },
    3,
  ),
);

function paintLid(ctx: Ctx, gilt: CanvasGradient) {
  fillBox(ctx, [4, -12, 92, 46], [26, 26, 6, 6], INK);
  fillBox(ctx, [7.5, -8.5, 85, 40], [23, 23, 4, 4], gilt);
  fillBox(ctx, [14, -2, 72, 34], [17, 17, 2, 2], INK);
  fillBox(ctx, [16, 0, 68, 32], [15, 15, 2, 2], verticalGradient(ctx, 0, 32, '#d8485a', '#8a1c34'));
  wash(ctx, [16, 18, 68, 14], 'rgba(0,0,0,.28)');
  fillBox(ctx, [6, 28, 88, 17], 5, '#2a0f04');
}

function paintHoard(ctx: Ctx) {
  for (const [x, y, size, turn] of [
    [26, 26, 26, -17],
    [74, 26, 26, 23],
    [50, 16, 28, 6],
    [38, 20, 26, -11],
    [62, 20, 26, 17],
    [20, 34, 24, 0],
    [80, 34, 24, 0],
    [34, 33, 26, 11],
    [66, 33, 26, -11],
    [50, 29, 28, 0],
  ] as const) {
    fillCircle(ctx, x, y + 0.8, (size / 2) * 0.9, '#7a3a04');
    stamp(ctx, 'coin', x, y, size, { turn });
  }
}

/** A treasure chest as wide as `size`. */
export const chest = (size: number, colour: ChestColour = 'wood', state: ChestState = 'closed') =>
  face(chestFace(colour, state), [size, size * 0.84]);
