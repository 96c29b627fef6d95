// Paintings: textures that are drawn with the 2D canvas when the graphics card first asks for them, and again should it have
// lost them. So nothing is held twice, and what nobody sees costs little.
import { CanvasSource, Texture, TextureSource } from 'pixi.js';
import { HEIGHT, WIDTH } from './geometry';
import { inBrowser } from './platform';

export type Ctx = CanvasRenderingContext2D;
export type Draw = (ctx: Ctx) => void;

/** Pixels of this screen for one unit of space, in a window that fills it. */
function sharpness() {
  const [short, long] = [screen.width, screen.height].sort((a, b) => a - b) as [number, number];
  return Math.min(short / HEIGHT, long / WIDTH) * devicePixelRatio;
}

/** Canvas pixels for one unit of space: enough for the screen, and at most two. More would cost slow phones a second at the start. */
export const RESOLUTION = inBrowser ? ([1.25, 1.5].find((enough) => sharpness() <= enough) ?? 2) : 2;

/** Whole ones. A side that was divided by its resolution may be a hair too long: that needs no further pixel. */
const pixels = (side: number, resolution: number) => Math.max(1, Math.ceil(side * resolution - 1e-6));

// ── canvases ──

function drawOn(
  canvas: HTMLCanvasElement,
  width: number,
  height: number,
  resolution: number,
  draw: Draw,
  byCard = false,
) {
  canvas.width = pixels(width, resolution);
  canvas.height = pixels(height, resolution);
  const ctx = canvas.getContext('2d', { willReadFrequently: !byCard })!;
  ctx.scale(resolution, resolution);
  draw(ctx);
  return canvas;
}

/** Something drawn on a canvas of its own, for those who keep it. */
export const canvasOf = (width: number, height: number, resolution: number, draw: Draw) =>
  drawOn(document.createElement('canvas'), width, height, resolution, draw);

/**
 * The same by the graphics card, which is quicker with pictures; the processor is with letters and small shapes. Such a canvas
 * serves only once: when one changes that has been drawn into a painting, Chrome carries out the beginning of that painting, and
 * can lose it at the next stroke within a clip. The same comes of thousands of strokes in one painting, or 40 MB of canvases.
 */
export const canvasByCard = (width: number, height: number, resolution: number, draw: Draw) =>
  drawOn(document.createElement('canvas'), width, height, resolution, draw, true);

/** The others are used again: a new one costs more than most of what is drawn on it. */
const spare: HTMLCanvasElement[] = [];

/** Draws something on a canvas that `used` may look at; afterwards it serves for others. */
export function drawnApart<Result>(
  width: number,
  height: number,
  resolution: number,
  draw: Draw,
  used: (canvas: HTMLCanvasElement) => Result,
) {
  const canvas = spare.pop() ?? document.createElement('canvas');
  const result = used(drawOn(canvas, width, height, resolution, draw));
  spare.push(canvas);
  return result;
}

/** Pixels for one unit: what is blurred needs no more. */
const SOFT = 0.5;

/** Copies that make something soft along one axis: how far each lies off, in blurs, and how strong it is. */
const COPIES = [
  [-2, 0.054],
  [-1, 0.244],
  [0, 0.404],
  [1, 0.244],
  [2, 0.054],
] as const;

/** Draws a group, then blurs it once: a filter on each shape would cost a whole painting each time. */
export function blurredGroup(ctx: Ctx, width: number, height: number, blur: number, draw: Draw) {
  if (isRehearsal(ctx)) return draw(ctx);
  const apart = (paint: Draw, used: (canvas: HTMLCanvasElement) => void) =>
    drawnApart(width, height, SOFT, paint, used);
  const finish = (soft: HTMLCanvasElement) => ctx.drawImage(soft, 0, 0, width, height);
  const filter = (from: HTMLCanvasElement) => (on: Ctx) => {
    on.filter = `blur(${blur * SOFT}px)`;
    on.drawImage(from, 0, 0, width, height);
  };
  const smear = (from: HTMLCanvasElement, x: number, y: number) => (on: Ctx) => {
    on.globalCompositeOperation = 'lighter';
    for (const [place, strength] of COPIES) {
      on.globalAlpha = strength;
      on.drawImage(from, place * x, place * y, width, height);
    }
  };
  apart(draw, (drawn) => {
    if ('filter' in ctx) apart(filter(drawn), finish);
    else apart(smear(drawn, blur, 0), (wide) => apart(smear(wide, 0, blur), finish)); // Safari's canvas has no filters
  });
}

// ── trial runs ──

let stage: Ctx | undefined;

/** Runs a painting without keeping its result: so its maker finds out which pictures it still lacks. */
export function rehearse(draw: Draw) {
  stage ??= canvasOf(1, 1, 1, () => {}).getContext('2d')!;
  stage.canvas.width = 1; // forgets all that was set
  draw(stage);
}

/** Whether this is only such a trial run: then costly strokes can be left out. */
export const isRehearsal = (ctx: Ctx) => ctx === stage;

// ── textures ──

/** Textures that the graphics card does not have yet, and that can be painted ahead. */
const unpainted = new Set<TextureSource>();

/** Has nothing to show until the graphics card asks for it. */
class Painting extends TextureSource {
  draw: Draw = () => {};
  isPainted = false;
  /** The graphics card has had it, and may have to have it again. */
  isReleased = false;
  hasPictures = false;

  override get resourceWidth() {
    return this.pixelWidth;
  }
  override get resourceHeight() {
    return this.pixelHeight;
  }

  /** What it gives is good until something else is painted: the card takes its copy at once. */
  paint() {
    unpainted.delete(this);
    this.isPainted = true;
    this.isReleased = false;
    const { width, height, resolution, draw } = this;
    if (this.hasPictures) return canvasByCard(width, height, resolution, draw);
    return drawnApart(width, height, resolution, draw, (canvas) => canvas);
  }
}

// on the class, and not on each painting: the renderer reads paintings fast only while all have one shape
Object.defineProperty(Painting.prototype, 'resource', {
  get: Painting.prototype.paint,
  set(this: Painting) {
    unpainted.delete(this); // PixiJS empties it when it destroys the painting
  },
});

/** Width × height, painted when it is first shown. Where there is no canvas, the picture is empty and has its size. */
export function paintedTexture(width: number, height: number, draw: Draw, resolution = RESOLUTION, mipmaps = true) {
  if (!inBrowser) return new Texture({ source: new TextureSource({ width, height }) });
  const [pixelWidth, pixelHeight] = [pixels(width, resolution), pixels(height, resolution)];
  const source = new Painting({
    width: pixelWidth / resolution,
    height: pixelHeight / resolution,
    resolution,
    autoGenerateMipmaps: mipmaps,
  });
  Object.assign(source, { uploadMethodId: 'image', pixelWidth, pixelHeight, draw });
  unpainted.add(source);
  return new Texture({ source });
}

/** Says that a texture is painted from pictures, which may still be on their way: then it is not painted ahead. */
export function hasPictures({ source }: Texture) {
  unpainted.delete(source);
  if (source instanceof Painting) source.hasPictures = true;
}

/** Frees the memory of the graphics card that it takes, until it is shown again. */
export function release(source: TextureSource) {
  if (source instanceof Painting) source.isReleased = true;
  source.unload();
}

/** Says that a texture will be shown soon: if it has been released, it is painted ahead again. */
export function wanted({ source }: Texture) {
  if (source instanceof Painting && source.isReleased) unpainted.add(source);
}

/** Paints a texture again that has changed, if it has been shown already. */
export function repaint({ source }: Texture) {
  if (source.destroyed) return;
  if (source instanceof Painting && !source.isPainted) unpainted.add(source);
  else source.emit('update', source);
}

/** What a texture shows, to be drawn elsewhere. */
export function contentOf({ source }: Texture): CanvasImageSource & { width: number; height: number } {
  if (!(source instanceof Painting)) return source.resource;
  return canvasOf(source.width, source.height, source.resolution, source.draw);
}

/** The same for those who need it so many pixels wide, and only while it is `used`. */
export function drawnSmall({ source }: Texture, wide: number, used: (content: CanvasImageSource) => void) {
  if (!(source instanceof Painting)) return used(source.resource);
  drawnApart(source.width, source.height, wide / source.width, source.draw, used);
}

/** Something that can be drawn only once, or is drawn further by its maker: its canvas stays. */
export function canvasTexture(width: number, height: number, draw: Draw) {
  if (!inBrowser) return new Texture({ source: new TextureSource({ width, height }) });
  const resource = canvasOf(width, height, 1, draw);
  return new Texture({ source: new CanvasSource({ resource, autoGenerateMipmaps: true }) });
}

/** Paints one thing that waits to be shown for the first time, so that a whole window of them does not stop the game. */
export function paintAhead(upload: (source: TextureSource) => void) {
  const [next] = unpainted;
  if (next) upload(next);
}
