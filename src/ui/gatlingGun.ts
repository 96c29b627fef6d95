// The free gun: six barrels that turn around each other, and the casings that fall out of it.
import { DEGREE } from '../engine/geometry';
import {
  BRASS,
  BRONZE,
  type Ctx,
  fillBox,
  fillCircle,
  fillEllipse,
  once,
  painted,
  tubeGradient,
  verticalGradient,
} from './paint';

const INK = '#18223c';
const BARRELS = 6;
/** Pictures from one barrel to the next. */
export const TURNS = 3;

const STEEL = ['#f4f8ff', '#8fa4c0', '#3a4a68'] as const;
const RED = ['#ffb08a', '#e0402c', '#7a1010'] as const;

/** A band around all barrels, as wide as they are. */
function band(ctx: Ctx, y: number, half: number, height: number, tones: readonly [string, string, string]) {
  fillBox(ctx, [30 - half - 2.5, y - 2.5, half * 2 + 5, height + 5], 6, INK);
  fillBox(ctx, [30 - half, y, half * 2, height], 4, tubeGradient(ctx, 30 - half, 30 + half, tones));
}

export const gatlingFace = once((turn: number) =>
  painted(60, 104, 36, (ctx) => {
    const around = Array.from({ length: BARRELS }, (_, i) => ((i + turn / TURNS) * 360 * DEGREE) / BARRELS);
    // the nearer a barrel, the later it is drawn, and the lighter it is
    around.sort((a, b) => Math.cos(a) - Math.cos(b));
    for (const place of around) {
      const [x, near] = [30 + Math.sin(place) * 15, Math.cos(place)];
      const width = 9 + near * 1.5;
      const top = 5 - near * 2.5;
      fillBox(ctx, [x - width / 2 - 2, top - 2, width + 4, 76], 4, INK);
      fillBox(ctx, [x - width / 2, top, width, 72], 3, tubeGradient(ctx, x - width / 2, x + width / 2, STEEL));
      if (near < 0) fillBox(ctx, [x - width / 2, top, width, 72], 3, 'rgba(16,24,48,.5)');
      fillEllipse(ctx, x, top + 2.5, width * 0.32, 1.8, '#0c1426');
    }
    band(ctx, 18, 23, 7, BRASS);
    band(ctx, 46, 24, 7, BRASS);
    band(ctx, 68, 27, 34, RED);
    band(ctx, 66, 28, 6, BRASS);
    for (const x of [12, 30, 48]) fillCircle(ctx, x, 86, 3, '#ffd764');
  }),
);

export const casingFace = once(() =>
  painted(9, 20, 3, (ctx) => {
    fillBox(ctx, [-1, -1, 11, 22], 3, BRONZE);
    fillBox(ctx, [0.5, 0.5, 8, 19], 2, tubeGradient(ctx, 0, 9, BRASS));
    fillBox(ctx, [0, 15, 9, 4], 1.5, verticalGradient(ctx, 15, 19, '#ffe27a', '#a85c08'));
  }),
);
