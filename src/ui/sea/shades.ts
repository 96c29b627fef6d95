// The soft black outlines of what swims, small and together on one sheet: a whole sea of shadows is one texture.
import { CanvasSource, Rectangle, Texture } from 'pixi.js';
import { frame } from '#engine/frame';
import { canvasOf, drawnSmall } from '#engine/painting';
import { expect, Picture } from '#engine/picture';
import { inBrowser } from '#engine/platform';
import { imageArrives, isComplete, type Source, stamp } from '../collage';

/** Pixels of one outline on the sheet. */
const CELL = 56;
/** Outlines side by side on it, and also one below the other. */
const COLUMNS = 12;

/** The outline leaves room for its soft edge: it has to be shown larger by this factor. */
export const SHADE_RIM = 1.16;

const shades = new Map<Source, Texture>();
let sheet: CanvasSource | undefined;

/** The shadow of a picture, which appears when the picture has arrived. */
export function shadeOf(source: Source): Texture {
  const known = shades.get(source);
  if (known) return known;
  if (!inBrowser) return Texture.EMPTY;
  sheet ??= new CanvasSource({ resource: canvasOf(CELL * COLUMNS, CELL * COLUMNS, 1, () => {}) });
  const place = shades.size;
  if (place >= COLUMNS * COLUMNS) return Texture.EMPTY;
  const [left, top] = [(place % COLUMNS) * CELL, Math.floor(place / COLUMNS) * CELL];
  const texture = new Texture({ source: sheet, frame: new Rectangle(left, top, CELL, CELL) });
  shades.set(source, texture);
  const arrival = source instanceof Picture ? isComplete(source) : imageArrives(source);
  expect(arrival.then(() => drawShade(source, left + CELL / 2, top + CELL / 2)));
  return texture;
}

/** Seconds in which shadows gather before the graphics card gets the sheet anew. */
const GATHERING = 0.5;
let isDue = false;

function uploadSoon() {
  if (isDue) return;
  isDue = true;
  frame.after(GATHERING, () => {
    isDue = false;
    sheet!.update();
  });
}

function drawShade(source: Source, x: number, y: number) {
  const ctx = (sheet!.resource as HTMLCanvasElement).getContext('2d')!;
  const away = CELL * COLUMNS * 2;
  const size = CELL / SHADE_RIM;
  ctx.save();
  ctx.beginPath();
  ctx.rect(x - CELL / 2, y - CELL / 2, CELL, CELL);
  ctx.clip();
  // the picture itself stays outside the sheet, only its blurred shadow falls on it
  ctx.shadowColor = '#000';
  ctx.shadowBlur = 3.5;
  ctx.shadowOffsetX = away;
  if (source instanceof Picture) {
    const high = (size * source.texture.height) / source.texture.width;
    drawnSmall(source.texture, size, (it) => ctx.drawImage(it, x - size / 2 - away, y - high / 2, size, high));
  } else {
    stamp(ctx, source, x - away, y, size);
  }
  ctx.restore();
  uploadSoon();
}
