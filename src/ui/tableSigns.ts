// What lies over and around things at the table: shields, and the rings that mark a fish or a seat.
import { DEGREE } from '#engine/geometry';
import { forever, rotateBy } from '#engine/motion';
import { face } from './basics';
import {
  type Ctx,
  drawLine,
  fillCircle,
  fillEllipse,
  fillPath,
  once,
  painted,
  radialGradient,
  strokeBox,
  withShadow,
} from './paint';

// ── protection ──

/** A bubble of light around a fish that cannot be hurt. */
export const shieldFace = once(() => {
  const radius = 100;
  return painted(radius * 2, radius * 2, 6, (ctx) => {
    const skin = [0.02, 0.06, 0.2, 0.75].map((part) => `rgba(120,220,255,${part})`);
    fillCircle(ctx, radius, radius, radius, radialGradient(ctx, radius, radius, radius * 0.3, radius, ...skin));
    ctx.save();
    ctx.beginPath();
    ctx.arc(radius, radius, radius - 2, 0, Math.PI * 2);
    ctx.clip();
    ctx.strokeStyle = 'rgba(120,220,255,.32)';
    ctx.lineWidth = 1.6;
    for (let row = -1; row < 9; row++) {
      for (let column = -1; column < 8; column++) hexagon(ctx, column * 30 + (row % 2) * 15, row * 26, 17);
    }
    ctx.restore();
    strokeBox(ctx, [1.5, 1.5, 197, 197], 98, 'rgba(255,255,255,.85)', 2.4);
    fillEllipse(ctx, 62, 42, 34, 13, 'rgba(255,255,255,.55)', -0.62);
    fillCircle(ctx, 150, 158, 6, 'rgba(255,255,255,.5)');
  });
});

function hexagon(ctx: Ctx, x: number, y: number, radius: number) {
  ctx.beginPath();
  for (let i = 0; i < 6; i++) {
    ctx.lineTo(x + Math.sin(i * 60 * DEGREE) * radius, y + Math.cos(i * 60 * DEGREE) * radius);
  }
  ctx.closePath();
  ctx.stroke();
}

export const shield = (radius: number) => face(shieldFace(), [radius * 2, radius * 2]);

// ── rings ──

const targetFace = once(() =>
  painted(120, 120, 8, (ctx) => {
    ctx.translate(60, 60);
    const ring = (radius: number, width: number, from = 0, to = 360) => {
      ctx.lineWidth = width;
      ctx.beginPath();
      ctx.arc(0, 0, radius, from * DEGREE, to * DEGREE);
      ctx.stroke();
    };
    for (const [line, extra] of [
      ['rgba(20,4,20,.55)', 3],
      ['#ff5340', 0],
    ] as const) {
      ctx.strokeStyle = line;
      for (let quarter = 0; quarter < 4; quarter++) {
        ring(50, 6 + extra, quarter * 90 + 14, quarter * 90 + 76);
        ctx.save();
        ctx.rotate(quarter * 90 * DEGREE);
        drawLine(ctx, 'M-9 -58 L0 -44 L9 -58 Z', [line, 4 + extra]);
        if (!extra) fillPath(ctx, 'M-9 -58 L0 -44 L9 -58 Z', '#fff');
        ctx.restore();
      }
      ring(36, 2 + extra);
    }
    fillCircle(ctx, 0, 0, 4, '#fff');
  }),
);

/** Marks the fish that is aimed at, and turns. */
export function targetRing(size: number) {
  const ring = face(targetFace(), [size, size]);
  ring.run(forever(rotateBy(4, -360)));
  return ring;
}

const landingFace = once((colour: string) =>
  painted(136, 136, 10, (ctx) => {
    withShadow(ctx, `rgb(${colour})`, 7, 0, () => strokeBox(ctx, [6, 6, 124, 124], 62, `rgba(${colour},.8)`, 5));
    strokeBox(ctx, [6, 6, 124, 124], 62, 'rgba(255,250,210,.95)', 2);
  }),
);

/** Answers what lands in a seat: let it grow and fade. */
export const landingRing = (size: number, colour = '255,206,80') => face(landingFace(colour), [size, size]);
