// How the sea is painted: water with the sun in it, hills, kelp and sand. Moods put these together.
import { drawnApart, isRehearsal, RESOLUTION } from '../../engine/painting';
import {
  type Ctx,
  type Draw,
  fillEllipse,
  once,
  painted,
  radialGradient,
  seededRandom,
  unevenStops,
  verticalGradient,
  wash,
} from '../paint';

/** What is painted is wider than the field, for wide windows. x = 0 is the left edge of the painting. */
export const SEA_WIDTH = 1600;
export const SEA_HEIGHT = 640;
const WHOLE = [0, 0, SEA_WIDTH, SEA_HEIGHT] as const;
/** Pixels for one unit: water is soft. */
export const SEA_SHARPNESS = RESOLUTION / 2;

/** The height of the ground at x, measured from the top. */
export type Ground = (x: number) => number;

/** 0 in the middle, 1 from the edges of the field on. */
export const fromMiddle = (x: number) => Math.min(1.15, Math.abs(x - SEA_WIDTH / 2) / 568);

/** The whole painting full of water, with the light of the sun above `sun`. */
export function paintWater(
  ctx: Ctx,
  [surface, shallow, deep, ground]: readonly [string, string, string, string],
  sun: number,
  light: string,
  strength = 1,
) {
  const down = ctx.createLinearGradient(0, 0, 0, SEA_HEIGHT);
  wash(ctx, WHOLE, unevenStops(down, { 0: surface, 0.14: shallow, 0.55: deep, 1: ground }));
  ctx.save();
  ctx.globalCompositeOperation = 'screen';
  ctx.translate(sun, -30);
  ctx.scale(1.7, 1);
  const halo = [0.95, 0.45, 0.14, 0].map((part) => `rgba(${light},${part * strength})`);
  wash(ctx, [-800, 0, 1600, 400], radialGradient(ctx, 0, 0, 0, 330, ...halo));
  ctx.restore();
}

function groundPath(ctx: Ctx, ground: Ground) {
  ctx.beginPath();
  ctx.moveTo(-10, SEA_HEIGHT + 10);
  for (let x = -10; x <= SEA_WIDTH + 10; x += 4) ctx.lineTo(x, ground(x));
  ctx.lineTo(SEA_WIDTH + 10, SEA_HEIGHT + 10);
  ctx.closePath();
}

/** A row of hills, from the colour at `top` to the colour at the foot of the screen. */
function paintHills(ctx: Ctx, ground: Ground, topColour: string, footColour: string, top: number) {
  ctx.fillStyle = verticalGradient(ctx, top, SEA_HEIGHT, topColour, footColour);
  groundPath(ctx, ground);
  ctx.fill();
}

/** A blade of kelp that grows from x, y. */
function paintKelp(
  ctx: Ctx,
  [x, y]: readonly [number, number],
  [width, height]: readonly [number, number],
  [tipColour, footColour]: readonly [string, string],
  phase = 0,
  sway = 0.09,
) {
  const left: [number, number][] = [];
  const right: [number, number][] = [];
  for (let i = 0; i <= 24; i++) {
    const up = i / 24;
    const middle = x + Math.sin(up * 5 + phase) * height * sway * up;
    const ripple = 0.72 + 0.28 * Math.sin(up * 26 + phase);
    const half = (width * (1 - up ** 2.2) * ripple + 0.4) / 2;
    left.push([middle - half, y - up * height]);
    right.unshift([middle + half, y - up * height]);
  }
  ctx.fillStyle = verticalGradient(ctx, y - height, y, tipColour, footColour);
  ctx.beginPath();
  for (const point of [...left, ...right]) ctx.lineTo(...point);
  ctx.closePath();
  ctx.fill();
}

/** Two depths of reef, lost in the colour of the water: far and soft, near and darker. */
export function paintReef(ctx: Ctx, far: readonly [string, string], near: readonly [string, string], seed: number) {
  if (isRehearsal(ctx)) return;
  const random = seededRandom(seed);
  // painted small and shown large, it is as soft as if it were blurred, in a third of the time
  const soft = (sharpness: number, draw: Draw) =>
    drawnApart(SEA_WIDTH, SEA_HEIGHT, sharpness, draw, (reef) => ctx.drawImage(reef, 0, 0, SEA_WIDTH, SEA_HEIGHT));
  soft(0.22, (on) => {
    on.globalAlpha = 0.85;
    for (let i = 0; i < 44; i++) {
      const x = random() * SEA_WIDTH;
      const height = 80 + fromMiddle(x) * 280 * (0.6 + random() * 0.5);
      paintKelp(on, [x, 640], [18, height], far, random() * 6, 0.06);
    }
    const ground: Ground = (x) => 580 - fromMiddle(x) ** 2 * 160 - Math.sin(x / 47) * 14 - Math.sin(x / 21) * 5;
    paintHills(on, ground, far[0], far[1], 400);
  });
  soft(0.42, (on) => {
    for (let i = 0; i < 40; i++) {
      const aside = random() * 430;
      const x = i % 2 ? aside : SEA_WIDTH - aside;
      paintKelp(on, [x, 645], [18, 110 + random() * 170], [far[0], near[0]], random() * 6, 0.07);
    }
    const ground: Ground = (x) => 636 - fromMiddle(x) ** 3 * 120 - Math.sin(x / 30) * 7 - Math.sin(x / 71) * 6;
    paintHills(on, ground, near[0], near[1], 500);
  });
}

/** Sand with a bright rim; the net of light on it is alive and lies above. */
export function paintSand(ctx: Ctx, ground: Ground, colours: readonly string[]) {
  const top = Math.min(ground(0), ground(SEA_WIDTH / 2)) - 20;
  ctx.fillStyle = verticalGradient(ctx, top, SEA_HEIGHT, ...colours);
  groundPath(ctx, ground);
  ctx.fill();
  const random = seededRandom(31);
  for (let i = 0; i < 90; i++) {
    const x = random() * SEA_WIDTH;
    const y = ground(x) + 14 + random() * 90;
    fillEllipse(
      ctx,
      x,
      y,
      10 + random() * 34,
      1.2 + random() * 2,
      i % 2 ? 'rgba(255,255,240,.16)' : 'rgba(120,70,20,.1)',
    );
  }
  ctx.strokeStyle = 'rgba(255,250,220,.75)';
  ctx.lineWidth = 2.5;
  ctx.beginPath();
  for (let x = 0; x <= SEA_WIDTH; x += 4) ctx.lineTo(x, ground(x) + 1);
  ctx.stroke();
}

/** Several blades that grow from one place, in white: each sea tints them. */
export const kelpFace = once((seed: number) =>
  painted(90, 260, 4, (ctx) => {
    const random = seededRandom(seed);
    for (let i = 0; i < 6; i++) {
      const x = 18 + random() * 54;
      const shades: [string, string][] = [
        ['#ffffff', '#9ab0b0'],
        ['#d8e6e0', '#7c9696'],
      ];
      paintKelp(ctx, [x, 260], [17, 110 + random() * 145], shades[i % 2]!, random() * 6, 0.06);
    }
  }),
);

// ── light ──

/** A shaft of light that widens on its way down from a source high above the surface. */
export const shaftFace = once(() => {
  const [width, height] = [200, 1000];
  return painted(
    width,
    height,
    0,
    (ctx) => {
      ctx.translate(width / 2, 0);
      const turn = 0.19 / (Math.PI * 2);
      const wedge = ctx.createConicGradient(Math.PI / 2 - 0.095, 0, 0);
      const across = [0, 0.12, 0.5, 0.9, 1, 0.82, 0.66, 0.22, 0];
      across.forEach((light, i) => wedge.addColorStop((i / 8) * turn, `rgba(225,252,255,${light})`));
      wash(ctx, [-width / 2, 0, width, height], wedge);
      ctx.globalCompositeOperation = 'destination-in';
      const along = [0, 0.35, 0.9, 0.85, 0.62, 0.42, 0.26, 0.13, 0.05, 0].map((light) => `rgba(0,0,0,${light})`);
      wash(ctx, [-width / 2, 0, width, height], radialGradient(ctx, 0, 0, 0, height, ...along));
    },
    0.5,
  );
});

/** A tile of bright lines: the borders between the neighbourhoods of scattered points. It repeats without a seam. */
export const lightNetFace = once(() => {
  const [side, grid] = [128, 7]; // it is stretched and faint
  return painted(
    side,
    side,
    0,
    (ctx) => {
      const random = seededRandom(5);
      const points = Array.from({ length: grid * grid }, (_, i) => [
        ((i % grid) + random()) / grid,
        (Math.floor(i / grid) + random()) / grid,
      ]);
      const around = (distance: number) => Math.min(distance % 1, 1 - (distance % 1)); // the shorter way round the tile
      const pixels = ctx.createImageData(side, side);
      for (let y = 0; y < side; y++) {
        for (let x = 0; x < side; x++) {
          const u = x / side + Math.sin((y / side) * Math.PI * 4) * 0.022;
          const v = y / side + Math.sin((x / side) * Math.PI * 4 + 1) * 0.022;
          let nearest = 9;
          let second = 9;
          for (const [pointX, pointY] of points) {
            const [across, down] = [around(Math.abs(u - pointX!)), around(Math.abs(v - pointY!))];
            const distance = Math.sqrt(across * across + down * down);
            if (distance < nearest) [nearest, second] = [distance, nearest];
            else if (distance < second) second = distance;
          }
          const light = Math.max(0, 1 - (second - nearest) / 0.055);
          pixels.data.set([255, 255, 255, 255 * light * light], (y * side + x) * 4);
        }
      }
      ctx.putImageData(pixels, 0, 0);
    },
    1,
  );
});

export const bubbleFace = once((radius = 16) =>
  painted(radius * 2, radius * 2, 2, (ctx) => {
    const skin = ['rgba(190,244,255,.04)', 'rgba(190,244,255,.08)', 'rgba(200,246,255,.2)', 'rgba(225,250,255,.62)'];
    fillEllipse(ctx, radius, radius, radius, radius, radialGradient(ctx, radius, radius, 0, radius, ...skin));
    const ring = (ringRadius: number, from: number, to: number, colour: string, width: number) => {
      ctx.strokeStyle = colour;
      ctx.lineWidth = width;
      ctx.beginPath();
      ctx.arc(radius, radius, ringRadius, from, to);
      ctx.stroke();
    };
    const rim = Math.max(0.8, radius * 0.06);
    ring(radius - rim / 2, 0, Math.PI * 2, 'rgba(255,255,255,.55)', rim);
    ctx.lineCap = 'round';
    ring(radius * 0.7, 3.45, 4.35, 'rgba(255,255,255,.92)', Math.max(1, radius * 0.15));
    fillEllipse(ctx, radius * 1.42, radius * 1.45, radius * 0.1, radius * 0.1, 'rgba(255,255,255,.7)');
  }),
);
