// What shows how far somebody has come: the shields of VIP levels, and stars.
import { face, group } from '../basics';
import { collage, stamp } from '../collage';
import { text } from '../letters';
import {
  BRONZE,
  type Ctx,
  drawLine,
  type Fill,
  fillPath,
  GOLD,
  mirrored,
  once,
  verticalGradient,
  withShadow,
} from '../paint';
import { SHADOW } from '../surfaces';

/** Light, middle and dark of the field, and of the metal, for three levels each. */
const MEDALS = [
  ['#ffb08a', '#c8643c', '#6e2a14', '#ffe6d0', '#d89060', '#8a4a24'],
  ['#8fd0ff', '#2f7fe0', '#123f8c', '#ffffff', '#c4d6ea', '#7288a8'],
  ['#ff8a7a', '#d8243c', '#8a0f2a', ...GOLD],
] as const;

function paintWings(ctx: Ctx, feathers: number, metal: readonly string[]) {
  mirrored(ctx, 27, () => {
    for (let i = 0; i < feathers; i++) {
      const feather = `M20 ${34 + i * 6} Q34 ${20 + i * 8} 40 ${14 + i * 11} Q42 ${32 + i * 9} 20 ${44 + i * 5} Z`;
      drawLine(ctx, feather, [BRONZE, 3]);
      fillPath(ctx, feather, verticalGradient(ctx, 14, 56, ...metal));
    }
  });
}

/** Within its metal, a level wins wings first, then a crown. */
const medalFace = once((level: number) =>
  collage(54, 58, 16, (ctx) => {
    const rank = Math.min(2, Math.floor((level - 1) / 3));
    const [light, middle, dark, ...metal] = MEDALS[rank]!;
    const step = (level - 1) % 3;
    if (step > 0) paintWings(ctx, step + 1, metal);
    const layer = (scale: number, fill: Fill) => {
      ctx.save();
      ctx.translate(27, 29);
      ctx.scale(scale, scale);
      ctx.translate(-27, -29);
      fillPath(ctx, 'M27 1 L52 10 Q54 42 27 57 Q0 42 2 10 Z', fill);
      ctx.restore();
    };
    withShadow(ctx, SHADOW, 6, 3, () => layer(1, BRONZE));
    layer(0.93, verticalGradient(ctx, 0, 58, ...metal));
    layer(0.76, verticalGradient(ctx, 0, 58, light, middle, dark));
    if (step === 2) stamp(ctx, 'crown', 27, -3, 26);
  }),
);

/** The shield of a VIP level from 1 to 9; every third level brings another metal. */
export function medal(level: number, size = 54) {
  const shown = Math.max(1, Math.min(9, Math.round(level)));
  const words = text('VIP', size * 0.24, { style: 'white' });
  const number = text(level, size * 0.52, { style: 'gold' });
  const node = group([size, size * 1.07], face(medalFace(shown), [size, size * 1.07]));
  return node.add(words.at(0, size * 0.22), number.at(0, -size * 0.16));
}

const starFace = once((lit: boolean) =>
  collage(64, 64, 2, (ctx) =>
    stamp(ctx, 'star', 32, 32, 64, lit ? {} : { saturation: 0.1, brightness: 0.6, alpha: 0.7 }),
  ),
);

/** Three stars in a row, of which some are lit. */
export function stars(lit: number, size = 40) {
  const all = [0, 1, 2].map((i) =>
    face(starFace(i < lit), [size, size]).at((i - 1) * size * 0.98, 0, { name: `star${i}` }),
  );
  return group([size * 3, size], ...all);
}
