// Pictures painted from other pictures. They are there at once, and are painted again when what they lacked has arrived.
import { DEGREE } from '../engine/geometry';
import { type Ctx, canvasOf, contentOf, isRehearsal, RESOLUTION, rehearse, repaint, waits } from '../engine/painting';
import { expect, Picture, textureFrom, warnOnce } from '../engine/picture';
import { inBrowser } from '../engine/platform';
import { fontsReady } from '../engine/text/fonts';
import { fontOf } from '../engine/text/style';
import { type Dye, dye, isDyed } from './dyes';
import { TITLE_FONT } from './letters';
import { type Draw, type Fill, once, painted } from './paint';
import { PICTURE_SIZE, PICTURES, type PictureName } from './pictures';

/** A shared picture by name, the address of a file, or a collage. */
export type Source = PictureName | (string & {}) | Picture;

interface Image {
  readonly content: CanvasImageSource;
  /** The part of it that counts as the thing itself, in its own pixels. */
  readonly inner: readonly [left: number, top: number, width: number, height: number];
}

const images = new Map<Source, Image | null>();
const paintings = new Map<Picture, Promise<unknown>>();
/** Arrivals that the painting under way has to be repeated for. */
let lacking: Promise<unknown>[] = [];

/** Like `painted`, but `draw` may `stamp` pictures that are still on their way. */
export function collage(width: number, height: number, margin: number, draw: Draw, resolution = RESOLUTION) {
  const picture = painted(width, height, margin, draw, resolution);
  if (!inBrowser) return picture;
  waits(picture.texture);
  const missing = () => {
    lacking = [];
    rehearse(draw);
    return lacking;
  };
  const complete = async () => {
    for (let arrivals = missing(); arrivals.length; arrivals = missing()) await Promise.all(arrivals);
    repaint(picture.texture); // it may have been seen too early
  };
  const done = complete();
  paintings.set(picture, done);
  expect(done);
  return picture;
}

/** Resolves once all that a collage is painted from is there. */
export const isComplete = async (picture: Picture) => void (await paintings.get(picture));

/** Resolves once a picture can be stamped, or is known to be missing. */
export async function imageArrives(source: Source) {
  if (images.has(source)) return;
  if (source instanceof Picture) {
    await isComplete(source);
    const { margin, texture, width, height } = source;
    const scale = texture.source.resolution;
    images.set(source, {
      content: contentOf(texture),
      inner: [margin, margin, width, height].map((side) => side * scale) as never,
    });
    return;
  }
  const src = PICTURES[source as PictureName] ?? source;
  const texture = await textureFrom(src);
  if (!texture) warnOnce(`The picture ${source} cannot be loaded`);
  const { pixelWidth, pixelHeight, resource } = texture?.source ?? {};
  images.set(source, texture && { content: resource, inner: [0, 0, pixelWidth!, pixelHeight!] });
}

export interface Stamping extends Dye {
  /** Degrees, clockwise as the canvas counts. */
  turn?: number;
  alpha?: number;
  /** -1 mirrors it. */
  facing?: 1 | -1;
}

/** Draws a picture around x, y, as wide as `size`. */
export function stamp(ctx: Ctx, source: Source, x: number, y: number, size: number, how: Stamping = {}) {
  const image = images.get(source);
  if (image === undefined) lacking.push(imageArrives(source));
  if (!image || isRehearsal(ctx)) return;
  const { turn = 0, alpha = 1, facing = 1 } = how;
  const [left, top, width, height] = image.inner;
  const { width: allWidth, height: allHeight } = image.content as HTMLCanvasElement;
  const scale = size / width;
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn * DEGREE);
  ctx.scale(facing, 1);
  ctx.globalAlpha *= alpha;
  ctx.imageSmoothingQuality = 'high';
  const content = isDyed(how) ? inOtherColours(source, how) : image.content;
  const [fromLeft, fromTop] = [(left + width / 2) * scale, (top + height / 2) * scale];
  ctx.drawImage(content, -fromLeft, -fromTop, allWidth * scale, allHeight * scale);
  ctx.restore();
}

/** Writes a few letters around x, y, with an outline. */
export function write(ctx: Ctx, words: string, x: number, y: number, size: number, fill: Fill, outline: string) {
  const style = { size, font: TITLE_FONT };
  const arrival = new Promise<void>((arrived) => fontsReady(words, style, arrived) && arrived());
  if (!fontsReady(words, style)) lacking.push(arrival);
  ctx.font = fontOf(style);
  ctx.textAlign = 'center';
  ctx.lineJoin = 'round';
  ctx.strokeStyle = outline;
  ctx.lineWidth = size * 0.2;
  ctx.strokeText(words, x, y + size * 0.355);
  ctx.fillStyle = fill;
  ctx.fillText(words, x, y + size * 0.355);
}

// ── colours ──

const coloured = new Map<string, HTMLCanvasElement>();

function inOtherColours(source: Source, how: Dye) {
  const { hue, saturation, brightness, gold } = how;
  const name = typeof source === 'string' ? source : source.texture.uid;
  const key = [name, hue, saturation, brightness, gold].join('|');
  const known = coloured.get(key);
  if (known) return known;
  const { content } = images.get(source)!;
  const { width, height } = content as HTMLCanvasElement;
  const canvas = canvasOf(width, height, 1, (ctx) => {
    ctx.drawImage(content, 0, 0);
    const pixels = ctx.getImageData(0, 0, width, height);
    dye(pixels.data, how);
    ctx.putImageData(pixels, 0, 0);
  });
  coloured.set(key, canvas);
  return canvas;
}

/** A picture in other colours: the hue turned by degrees, saturation and brightness as factors, or cast in gold. */
export const recoloured = once((name: PictureName, hue = 0, saturation = 1, brightness = 1, gold = false) =>
  collage(
    PICTURE_SIZE,
    PICTURE_SIZE,
    0,
    (ctx) => stamp(ctx, name, PICTURE_SIZE / 2, PICTURE_SIZE / 2, PICTURE_SIZE, { hue, saturation, brightness, gold }),
    1,
  ),
);
