// The brushes: shapes, gradients and shadows that every picture of the look is painted with. Inside a painting, x runs
// right and y runs down from the top left corner.
import { type Ctx, type Draw, paintedTexture, RESOLUTION } from '#engine/painting';
import { Picture } from '#engine/picture';

/** Chance for paintings: they look the same each time they are painted. */
export { seededRandom } from '#engine/seededRandom';
export type { Ctx, Draw };
export type Fill = string | CanvasGradient;

/** Left, top, width, height. */
export type Area = readonly [number, number, number, number];

/** One radius for all corners, or four: top left, top right, bottom right, bottom left. */
export type Corners = number | number[];

/** Paints width × height, with a margin all round for shadows and light. */
export function painted(width: number, height: number, margin: number, draw: Draw, resolution = RESOLUTION) {
  const texture = paintedTexture(
    width + margin * 2,
    height + margin * 2,
    (ctx) => {
      ctx.translate(margin, margin);
      draw(ctx);
    },
    resolution,
  );
  return new Picture(texture, margin);
}

/** The same, but its corners keep their shape when it is stretched; `corner` is measured inside the margin. */
export function stretchable(
  corner: number | readonly [left: number, top: number, right: number, bottom: number],
  width: number,
  height: number,
  margin: number,
  draw: Draw,
) {
  const [left, top, right, bottom] = typeof corner === 'number' ? [corner, corner, corner, corner] : corner;
  const { texture } = painted(width, height, margin, draw);
  return new Picture(texture, margin, [left + margin, top + margin, right + margin, bottom + margin]);
}

/** Keeps what a maker has made for each set of simple arguments, so that a picture is painted once. */
export function once<Make extends object>(make: Make): Make {
  const made = new Map<string, unknown>();
  const create = make as unknown as (...args: unknown[]) => unknown;
  const remember = (...args: unknown[]) => {
    const key = args.join('|');
    if (!made.has(key)) made.set(key, create(...args));
    return made.get(key);
  };
  return remember as unknown as Make;
}

// ── shapes ──

/** What is left of width × height inside a border. */
export const inner = (width: number, height: number, border: number): Area => [
  border,
  border,
  width - border * 2,
  height - border * 2,
];

function boxPath(ctx: Ctx, area: Area, corners: Corners) {
  ctx.beginPath();
  ctx.roundRect(...area, corners);
}

export function fillBox(ctx: Ctx, area: Area, corners: Corners, fill: Fill) {
  ctx.fillStyle = fill;
  boxPath(ctx, area, corners);
  ctx.fill();
}

export function strokeBox(ctx: Ctx, area: Area, corners: Corners, line: Fill, lineWidth: number) {
  ctx.strokeStyle = line;
  ctx.lineWidth = lineWidth;
  boxPath(ctx, area, corners);
  ctx.stroke();
}

/** Fills a box with sharp corners. */
export function wash(ctx: Ctx, area: Area, fill: Fill) {
  ctx.fillStyle = fill;
  ctx.fillRect(...area);
}

export function fillCircle(ctx: Ctx, x: number, y: number, radius: number, fill: Fill) {
  ctx.fillStyle = fill;
  ctx.beginPath();
  ctx.arc(x, y, radius, 0, Math.PI * 2);
  ctx.fill();
}

export function fillEllipse(ctx: Ctx, x: number, y: number, radiusX: number, radiusY: number, fill: Fill, turn = 0) {
  ctx.fillStyle = fill;
  ctx.beginPath();
  ctx.ellipse(x, y, radiusX, radiusY, turn, 0, Math.PI * 2);
  ctx.fill();
}

/** The path is written as in SVG. */
export function fillPath(ctx: Ctx, path: string, fill: Fill) {
  ctx.fillStyle = fill;
  ctx.fill(new Path2D(path));
}

/** Draws a line several times, the widest first: an outline and what lies in it. */
export function drawLine(ctx: Ctx, path: string, ...strokes: [colour: string, width: number][]) {
  ctx.lineCap = ctx.lineJoin = 'round';
  for (const [colour, width] of strokes) {
    ctx.strokeStyle = colour;
    ctx.lineWidth = width;
    ctx.stroke(new Path2D(path));
  }
}

/** What is drawn inside casts a soft shadow, or glows with drop 0. */
export function withShadow(ctx: Ctx, colour: string, blur: number, drop: number, draw: () => void) {
  ctx.save();
  ctx.shadowColor = colour;
  ctx.shadowBlur = blur * RESOLUTION; // a canvas does not scale its shadows
  ctx.shadowOffsetY = drop * RESOLUTION;
  draw();
  ctx.restore();
}

export function clippedToBox(ctx: Ctx, area: Area, corners: Corners, draw: () => void) {
  ctx.save();
  boxPath(ctx, area, corners);
  ctx.clip();
  draw();
  ctx.restore();
}

// ── colours ──

// metals from their light to their shade
export const GOLD = ['#fff6c0', '#ffc23d', '#c9760f'] as const;
export const BRASS = ['#fff3b0', '#ffc23d', '#b8650a'] as const;
/** Outlines what is golden. */
export const BRONZE = '#5a2a00';

/** Spreads the colours evenly, the first at 0 and the last at 1. */
export function evenStops(gradient: CanvasGradient, colours: readonly string[]) {
  const last = Math.max(1, colours.length - 1);
  colours.forEach((colour, i) => gradient.addColorStop(i / last, colour));
  return gradient;
}

export const verticalGradient = (ctx: Ctx, top: number, bottom: number, ...colours: string[]) =>
  evenStops(ctx.createLinearGradient(0, top, 0, bottom), colours);

/** Puts each colour at its place from 0 to 1. */
export function unevenStops(gradient: CanvasGradient, colours: Record<number, string>) {
  for (const [place, colour] of Object.entries(colours)) gradient.addColorStop(Number(place), colour);
  return gradient;
}

export const horizontalGradient = (ctx: Ctx, left: number, right: number, colours: Record<number, string>) =>
  unevenStops(ctx.createLinearGradient(left, 0, right, 0), colours);

/** The light on an upright tube: it comes from the left, and both edges turn away from it. */
export const tubeGradient = (
  ctx: Ctx,
  left: number,
  right: number,
  [light, middle, dark]: readonly [string, string, string],
) => horizontalGradient(ctx, left, right, { 0: dark, 0.3: light, 0.55: middle, 1: dark });

export const radialGradient = (ctx: Ctx, x: number, y: number, from: number, to: number, ...colours: string[]) =>
  evenStops(ctx.createRadialGradient(x, y, from, x, y, to), colours);

const mixed = (one: string, other: string, mix: (a: number, b: number) => number) => {
  const part = (colour: string, at: number) => Number.parseInt(colour.slice(at, at + 2), 16);
  const parts = [1, 3, 5].map((at) => Math.round(mix(part(one, at), part(other, at))));
  return `#${parts.map((it) => it.toString(16).padStart(2, '0')).join('')}`;
};

/** From one colour to another; all are written #rrggbb. */
export const between = (from: string, to: string, part: number) => mixed(from, to, (a, b) => a + (b - a) * part);

/** One colour seen through another. */
export const dyed = (colour: string, dye: string) => mixed(colour, dye, (a, b) => (a * b) / 255);
