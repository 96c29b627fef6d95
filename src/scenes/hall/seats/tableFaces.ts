// Paints tables from above, and the flags of the districts.
import {
  fillBox,
  fillCircle,
  fillEllipse,
  once,
  painted,
  radialGradient,
  verticalGradient,
  withShadow,
} from '#ui/paint';
import { SHADOW } from '#ui/surfaces';

/** The number of chairs at each table. */
export const CHAIRS = 4;

/** Width and height of the picture of a table. */
const SIZE = 64;

/** A round table with its chairs; those that are taken shine. */
export const tableFace = once((taken: number) =>
  painted(SIZE, SIZE, 4, (ctx) => {
    const middle = SIZE / 2;
    for (let chair = 0; chair < CHAIRS; chair++) {
      const [light, dark, edge] = chair < taken ? ['#ffe98a', '#f08a1c', '#7a3a00'] : ['#ffffff', '#b4cbe0', '#5a7a9a'];
      ctx.save();
      ctx.translate(middle, middle);
      ctx.rotate(((chair + 0.5) / CHAIRS) * Math.PI * 2);
      fillBox(ctx, [13, -13, 18, 26], 8, edge);
      fillBox(ctx, [13, -11, 16, 22], 6.5, verticalGradient(ctx, -11, 11, light, dark));
      ctx.restore();
    }
    withShadow(ctx, SHADOW, 4, 2, () => fillCircle(ctx, middle, middle, 20, '#7a3a10'));
    fillCircle(ctx, middle, middle, 18, verticalGradient(ctx, 14, 50, '#ffd08a', '#c9762c'));
    fillCircle(
      ctx,
      middle,
      middle,
      13.5,
      radialGradient(ctx, middle - 3, middle - 4, 1, 18, '#8af0ff', '#2f9ae8', '#1459a8'),
    );
    fillEllipse(ctx, middle - 3, middle - 7, 7, 3, 'rgba(255,255,255,.5)', -0.3);
  }),
);

/** The colours of the flags, by the type of the district: light, middle and dark. The fuller, the warmer. */
const FLAGS = [
  ['#c8ff9a', '#4cc03a', '#14581c'],
  ['#fff6a0', '#ffc42e', '#8a5a00'],
  ['#ffd0a0', '#ff8a2e', '#8a3400'],
  ['#ffb0a0', '#e8402e', '#7a1414'],
] as const;

export const flagFace = once((kind: number) =>
  painted(38, 38, 4, (ctx) => {
    const [light, middle, dark] = FLAGS[kind - 1] ?? FLAGS[0];
    withShadow(ctx, SHADOW, 4, 2, () => fillCircle(ctx, 19, 19, 19, '#fff'));
    fillCircle(ctx, 19, 19, 16.5, radialGradient(ctx, 14, 12, 1, 24, light, middle, dark));
    fillEllipse(ctx, 15, 10, 8, 4, 'rgba(255,255,255,.6)', -0.4);
  }),
);
