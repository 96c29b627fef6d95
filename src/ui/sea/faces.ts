// What gives a picture a face: eyes, brows, mouths, cheeks, and a few things to wear. All in the pixels of its file.
import { DEGREE } from '../../engine/geometry';
import {
  BRONZE,
  type Ctx,
  drawLine,
  fillBox,
  fillCircle,
  fillEllipse,
  fillPath,
  GOLD,
  horizontalGradient,
  radialGradient,
  verticalGradient,
  wash,
} from '../paint';

/** A white eye that looks aside by `look`. */
export function eye(ctx: Ctx, x: number, y: number, radius: number, look = 0, colour = '#1d1428') {
  fillCircle(ctx, x, y, radius + 1.6, 'rgba(30,10,40,.35)');
  fillCircle(ctx, x, y, radius, '#fff');
  fillCircle(ctx, x + look, y + 1, radius * 0.62, colour);
  if (colour !== '#1d1428') fillCircle(ctx, x + look, y + 1, radius * 0.34, '#1d1428');
  fillCircle(ctx, x + look + radius * 0.2, y - radius * 0.22, radius * 0.24, '#fff');
}

/** Two brows from the outside in; with `drop` they look fierce. */
export function brows(
  ctx: Ctx,
  [x, y]: readonly [number, number],
  apart: number,
  drop: number,
  colour: string,
  width = 8,
) {
  const half = apart * 0.28;
  for (const side of [-1, 1]) {
    const middle = x + (side * apart) / 2;
    drawLine(ctx, `M${middle + side * half} ${y - drop / 2} L${middle - side * half} ${y + drop / 2}`, [colour, width]);
  }
}

/** An open mouth with white teeth above and a tongue below, `width` wide. */
export function laugh(ctx: Ctx, x: number, y: number, width: number, height = width * 0.62, dark = '#6b0f2c') {
  const [left, right] = [x - width / 2, x + width / 2];
  const path = `M${left} ${y} Q${x} ${y + height * 0.18} ${right} ${y} C${right} ${y + height * 0.7} ${x + width * 0.26} ${y + height}
    ${x} ${y + height} C${x - width * 0.26} ${y + height} ${left} ${y + height * 0.7} ${left} ${y} Z`;
  openMouth(ctx, path, dark, () => {
    fillEllipse(ctx, x, y - height * 0.04, width * 0.48, height * 0.32, '#fff');
    fillEllipse(ctx, x, y + height, width * 0.33, height * 0.32, '#ff5f86');
  });
}

/** What is drawn inside does not leave the mouth. */
export function openMouth(ctx: Ctx, path: string, colour: string, drawInside: () => void) {
  drawLine(ctx, path, ['rgba(70,10,40,.75)', 5]);
  fillPath(ctx, path, colour);
  ctx.save();
  ctx.clip(new Path2D(path));
  drawInside();
  ctx.restore();
}

/** A row of pointed teeth along a line; `length` is negative for the lower jaw. */
export function teeth(ctx: Ctx, [x, y]: readonly [number, number], count: number, step: number, rise = 0, length = 10) {
  for (let i = 0; i < count; i++) {
    const [left, top] = [x + i * step, y - i * rise];
    fillPath(ctx, `M${left - step / 2} ${top} L${left + step / 2} ${top - rise} L${left} ${top + length} Z`, '#fff');
  }
}

export function cheeks(ctx: Ctx, places: readonly number[], y: number, radius: number) {
  for (const x of places) {
    fillCircle(ctx, x, y, radius, radialGradient(ctx, x, y, 0, radius, 'rgba(255,60,110,.6)', 'rgba(255,60,110,0)'));
  }
}

/** Leaves or feathers that fan out around a point, the outer ones first. */
export function fan(
  ctx: Ctx,
  [x, y]: readonly [number, number],
  length: number,
  angles: readonly number[],
  colours: (i: number) => readonly [ink: string, ...fill: string[]],
) {
  const [wide, high] = [length * 0.3, length];
  const leaf = `M0 0 C${-wide} ${-high * 0.26} ${-wide * 0.85} ${-high * 0.74} 0 ${-high} C${wide * 0.85} ${-high * 0.74} ${wide} ${-high * 0.26} 0 0 Z`;
  angles.forEach((angle, i) => {
    const [ink, ...fill] = colours(i);
    ctx.save();
    ctx.translate(x, y);
    ctx.rotate(angle * DEGREE);
    drawLine(ctx, leaf, [ink, 5]);
    fillPath(ctx, leaf, verticalGradient(ctx, -high, 0, ...fill));
    drawLine(ctx, `M0 ${-high * 0.14} L0 ${-high * 0.84}`, ['rgba(255,255,220,.7)', 2.5]);
    ctx.restore();
  });
}

/** A jagged sign of lightning around a point. */
export function spark(ctx: Ctx, x: number, y: number, size: number, turn = 0) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn * DEGREE);
  ctx.scale(size / 60, size / 60);
  const bolt = 'M8 -30 L-18 5 L-3 5 L-9 30 L18 -7 L3 -7 Z';
  drawLine(ctx, bolt, ['#7a3a00', 7], ['#fff', 3]);
  fillPath(ctx, bolt, verticalGradient(ctx, -30, 30, '#fffbc0', '#ffd23d', '#ff9a1c'));
  ctx.restore();
}

// ── things to wear ──

/** Six barrels on a ring, aimed to the left. */
export function paintGatling(ctx: Ctx) {
  const steel = verticalGradient(ctx, 52, 100, '#f4f8ff', '#8fa4c0', '#3a4a68');
  ctx.save();
  ctx.translate(128, 88);
  ctx.rotate(0.1);
  ctx.translate(-128, -88);
  fillBox(ctx, [100, 78, 64, 44], 10, '#18223c');
  for (const y of [52, 66, 80]) {
    fillBox(ctx, [4, y - 1, 110, 15], 5, '#18223c');
    fillBox(ctx, [7, y + 1, 104, 10], 4, steel);
    fillEllipse(ctx, 8, y + 6, 3, 4, '#0c1426');
  }
  for (const x of [30, 72]) {
    fillBox(ctx, [x, 46, 14, 56], 6, '#18223c');
    fillBox(ctx, [x + 2, 48, 10, 52], 4, verticalGradient(ctx, 48, 100, ...GOLD));
  }
  fillBox(ctx, [96, 40, 76, 64], 16, '#18223c');
  fillBox(ctx, [100, 44, 68, 56], 13, verticalGradient(ctx, 42, 100, '#ffb08a', '#e0402c', '#8a1414'));
  fillCircle(ctx, 134, 72, 15, '#18223c');
  fillCircle(ctx, 134, 72, 12, verticalGradient(ctx, 60, 84, ...GOLD));
  ctx.restore();
}

/** The striped cloth of a pharaoh with a golden snake above the brow. */
export function paintHeaddress(ctx: Ctx) {
  const cloth = new Path2D(
    'M58 150 Q44 62 84 34 Q128 8 172 34 Q212 62 198 150 L218 206 L170 196 L172 112 Q168 78 128 74 Q88 78 84 112 L86 196 L38 206 Z',
  );
  ctx.lineJoin = 'round';
  ctx.lineWidth = 7;
  ctx.strokeStyle = BRONZE;
  ctx.stroke(cloth);
  ctx.save();
  ctx.clip(cloth);
  wash(
    ctx,
    [30, 0, 200, 220],
    horizontalGradient(ctx, 36, 220, { 0: '#e8951c', 0.3: '#ffe27a', 0.6: '#ffc23d', 1: '#c9760f' }),
  );
  for (let i = 0; i < 9; i++) {
    drawLine(ctx, `M20 ${70 + i * 22} Q128 ${-36 + i * 22} 236 ${70 + i * 22}`, ['#1a4ab8', 9]);
  }
  ctx.restore();
  drawLine(ctx, 'M88 96 Q128 62 168 96', [BRONZE, 15], ['#ffd23d', 9]);
  drawLine(ctx, 'M128 76 Q112 56 128 42 Q142 30 128 18', [BRONZE, 17], ['#ffe27a', 10]);
  fillCircle(ctx, 128, 56, 6, '#e0301c');
  fillEllipse(ctx, 128, 184, 48, 16, BRONZE);
  fillEllipse(ctx, 128, 182, 46, 14, '#ffc23d');
  for (let i = 0; i < 7; i++)
    fillCircle(ctx, 92 + i * 12, 183 + Math.sin((i / 6) * Math.PI) * 6, 5, i % 2 ? '#e0301c' : '#1a8ab8');
}
