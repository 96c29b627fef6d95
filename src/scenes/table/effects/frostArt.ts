// The picture of ice that grows from the edges of the screen.
import { HEIGHT, WIDTH } from '#engine/stage';
import {
  type Ctx,
  drawLine,
  fillPath,
  once,
  painted,
  radialGradient,
  seededRandom,
  verticalGradient,
  wash,
} from '#ui/paint';

/** A crystal that stands on the edge and points inwards. */
function crystal(ctx: Ctx, length: number, width: number) {
  const shape = `M${-width / 2} 0 L${-width * 0.32} ${length * 0.72} L0 ${length} L${width * 0.36} ${length * 0.66} L${width / 2} 0 Z`;
  const side = `M0 0 L0 ${length} L${width * 0.36} ${length * 0.66} L${width / 2} 0 Z`;
  fillPath(
    ctx,
    shape,
    verticalGradient(ctx, 0, length, 'rgba(240,252,255,.95)', 'rgba(190,232,255,.6)', 'rgba(150,220,255,.22)'),
  );
  fillPath(ctx, side, 'rgba(70,150,230,.28)');
  drawLine(ctx, `M${-width * 0.32} ${length * 0.72} L0 ${length} L${width * 0.36} ${length * 0.66}`, [
    'rgba(255,255,255,.7)',
    1.2,
  ]);
}

export const frostFace = once(() =>
  painted(
    WIDTH,
    HEIGHT,
    0,
    (ctx) => {
      const all = [0, 0, WIDTH, HEIGHT] as const;
      const haze = ['rgba(190,235,255,.06)', 'rgba(190,235,255,.14)', 'rgba(214,244,255,.72)'];
      ctx.save();
      ctx.translate(WIDTH / 2, HEIGHT / 2);
      ctx.scale(1, HEIGHT / WIDTH);
      wash(ctx, [-WIDTH / 2, -WIDTH / 2, WIDTH, WIDTH], radialGradient(ctx, 0, 0, 260, 780, ...haze));
      ctx.restore();
      wash(ctx, all, 'rgba(120,200,255,.08)');
      const random = seededRandom(7);
      for (const [x, y, turn, along] of [
        [0, 0, 0, WIDTH],
        [WIDTH, HEIGHT, Math.PI, WIDTH],
        [WIDTH, 0, Math.PI / 2, HEIGHT],
        [0, HEIGHT, -Math.PI / 2, HEIGHT],
      ] as const) {
        ctx.save();
        ctx.translate(x, y);
        ctx.rotate(turn);
        for (let at = 0; at < along; at += 9 + random() * 16) {
          const fromCorner = 1 - Math.min(at, along - at) / (along / 2);
          ctx.save();
          ctx.translate(at, -6);
          ctx.rotate((random() - 0.5) * 1.1);
          crystal(ctx, 14 + random() ** 3 * 74 + fromCorner ** 4 * 70 * random(), 10 + random() * 20);
          ctx.restore();
        }
        ctx.restore();
      }
    },
    1,
  ),
);
