// How the sea is painted: water with the sun in it, haze and dark; and the pictures of light and bubbles that move in it.
import {
  type Ctx,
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
/** Pixels for one unit: what stands far away in the water is soft. */
export const SEA_SHARPNESS = 1;

/** Colours from the surface down. */
export type Water = readonly [string, string, string, string];

/** The colours of water, from the surface to the ground of a painting whose upper edge lies at `top`. */
export function waterGradient(ctx: Ctx, [surface, shallow, deep, ground]: Water, top = 0) {
  const down = ctx.createLinearGradient(0, top, 0, top + SEA_HEIGHT);
  return unevenStops(down, { 0: surface, 0.14: shallow, 0.55: deep, 1: ground });
}

/** The whole painting full of water, with the light of the sun above `sun`. */
export function paintWater(ctx: Ctx, water: Water, sun: number, light: string, strength = 1) {
  wash(ctx, WHOLE, waterGradient(ctx, water));
  ctx.save();
  ctx.globalCompositeOperation = 'screen';
  ctx.translate(sun, -30);
  ctx.scale(1.7, 1);
  const halo = [0.95, 0.45, 0.14, 0].map((part) => `rgba(${light},${part * strength})`);
  wash(ctx, [-800, 0, 1600, 400], radialGradient(ctx, 0, 0, 0, 330, ...halo));
  ctx.restore();
}

/** The light of the distance, which lies above the ground. */
export function paintHaze(ctx: Ctx, colour: string) {
  ctx.save();
  ctx.translate(SEA_WIDTH / 2, 560);
  ctx.scale(760, 250);
  const fading = ['99', '6b', '29', '00'].map((alpha) => colour + alpha);
  wash(ctx, [-1, -1, 2, 2], radialGradient(ctx, 0, 0, 0, 1, ...fading));
  ctx.restore();
}

/** Darker towards the sides of the field, and on the ground. */
export function paintDark(ctx: Ctx, colour: string, strength: number) {
  ctx.save();
  ctx.globalAlpha = strength;
  const clear = `${colour}00`;
  const across = ctx.createLinearGradient(0, 0, SEA_WIDTH, 0);
  wash(ctx, WHOLE, unevenStops(across, { 0: colour, 0.14: colour, 0.32: clear, 0.68: clear, 0.86: colour, 1: colour }));
  wash(ctx, WHOLE, verticalGradient(ctx, SEA_HEIGHT - 170, SEA_HEIGHT, clear, colour));
  ctx.restore();
}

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

/** Pixels of a tile, across and down: it is stretched and faint. */
const NET = 128;
/** Neighbourhoods in it, across and down. */
const CELLS = 7;

/** How bright each point of a tile is: its lines are the borders between the neighbourhoods of scattered points. */
const netOfLight = once(() => {
  const random = seededRandom(5);
  const points = Array.from({ length: CELLS * CELLS }, (_, i) => ({
    x: ((i % CELLS) + random()) / CELLS,
    y: (Math.floor(i / CELLS) + random()) / CELLS,
  }));
  const around = (distance: number) => Math.min(distance, Math.abs(1 - distance)); // the shorter way round the tile
  return Float32Array.from({ length: NET * NET }, (_, i) => {
    const [x, y] = [(i % NET) / NET, Math.floor(i / NET) / NET];
    const u = x + Math.sin(y * Math.PI * 4) * 0.022;
    const v = y + Math.sin(x * Math.PI * 4 + 1) * 0.022;
    // squares, since this runs 800,000 times before anything is seen
    let nearest = 9;
    let second = 9;
    for (const point of points) {
      const across = around(Math.abs(u - point.x));
      const down = around(Math.abs(v - point.y));
      const square = across * across + down * down;
      if (square < nearest) {
        second = nearest;
        nearest = square;
      } else if (square < second) second = square;
    }
    return Math.max(0, 1 - (Math.sqrt(second) - Math.sqrt(nearest)) / 0.055) ** 2;
  });
});

/** A tile of bright lines that repeats without a seam; or with its upper edge fading, and then only sideways. */
export const lightNetFace = once((fades = false) =>
  painted(
    NET,
    NET,
    0,
    (ctx) => {
      const pixels = ctx.createImageData(NET, NET);
      netOfLight().forEach((light, i) => {
        const part = fades ? Math.min(1, i / NET / NET / 0.5) : 1;
        pixels.data.set([255, 255, 255, 255 * light * part], i * 4);
      });
      ctx.putImageData(pixels, 0, 0);
    },
    1,
  ),
);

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
