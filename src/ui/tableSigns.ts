// What lies over and around things at the table: shields, ice, mines, and the rings that mark a fish or a seat.
import { DEGREE } from '../engine/geometry';
import { forever, rotateBy } from '../engine/motion';
import { face, group } from './basics';
import { glow } from './marks';
import {
  type Ctx,
  drawLine,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  once,
  painted,
  radialGradient,
  strokeBox,
  verticalGradient,
  withShadow,
} from './paint';
import { SHADOW } from './surfaces';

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

/** A block of clear ice, to lay over what is frozen. */
const iceFace = once(() =>
  painted(140, 120, 8, (ctx) => {
    const block = 'M16 18 L58 4 L120 12 L137 52 L126 104 L76 117 L20 108 L3 62 Z';
    fillPath(
      ctx,
      block,
      verticalGradient(ctx, 0, 120, 'rgba(244,254,255,.72)', 'rgba(140,214,255,.42)', 'rgba(84,168,240,.66)'),
    );
    fillPath(ctx, 'M16 18 L58 4 L120 12 L100 34 L40 38 Z', 'rgba(255,255,255,.55)');
    fillPath(ctx, 'M100 34 L120 12 L137 52 L126 104 L104 92 Z', 'rgba(60,140,220,.28)');
    fillPath(ctx, 'M40 38 L28 94 L20 108 L3 62 L16 18 Z', 'rgba(255,255,255,.26)');
    drawLine(ctx, 'M40 38 L100 34 L104 92 L28 94 Z M104 92 L126 104 M100 34 L120 12', ['rgba(255,255,255,.5)', 1.6]);
    drawLine(ctx, 'M50 52 L44 78 M60 50 L57 62', ['rgba(255,255,255,.9)', 5]);
    drawLine(ctx, 'M78 60 L90 72 L84 84 M90 72 L98 70', ['rgba(255,255,255,.65)', 1.8]);
    drawLine(ctx, block, ['rgba(235,252,255,.95)', 3]);
  }),
);

export const iceBlock = (width: number) => face(iceFace(), [width, width * 0.86]);

// ── danger ──

const mineFace = once(() =>
  painted(100, 100, 10, (ctx) => {
    ctx.translate(50, 50);
    for (let horn = 0; horn < 8; horn++) {
      ctx.save();
      ctx.rotate(horn * 45 * DEGREE);
      fillBox(ctx, [-6, -50, 12, 24], 4, '#10182c');
      fillBox(ctx, [-4, -48, 8, 20], 3, verticalGradient(ctx, -48, -28, '#ffd0a0', '#e0503c', '#7a1a1a'));
      ctx.restore();
    }
    withShadow(ctx, SHADOW, 6, 4, () => fillCircle(ctx, 0, 0, 38, '#0c1426'));
    fillCircle(ctx, 0, 0, 35.5, radialGradient(ctx, -12, -15, 2, 52, '#b6c8e0', '#5a6c90', '#222e4c', '#0e1630'));
    ctx.strokeStyle = 'rgba(10,16,36,.7)';
    ctx.lineWidth = 3;
    ctx.beginPath();
    ctx.ellipse(0, 6, 35, 11, 0, 0, Math.PI);
    ctx.stroke();
    fillCircle(ctx, 0, -2, 12, '#0c1426');
    fillCircle(ctx, 0, -2, 9.5, radialGradient(ctx, -3, -5, 0, 11, '#fff0d0', '#ff6a3c', '#b01018'));
    fillEllipse(ctx, -14, -20, 10, 5.5, 'rgba(255,255,255,.7)', -0.6);
  }),
);

export const mine = (size: number) =>
  group([size, size], face(mineFace(), [size, size]), glow(size * 0.4, '255,90,50'));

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
