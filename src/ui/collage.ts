// Pictures painted from other pictures. They are there at once, and are painted again when what they lacked has arrived.
import { type Ctx, contentOf, hasPictures, isRehearsal, RESOLUTION, rehearse, repaint } from '#engine/painting';
import { expect, Picture, textureFrom, warnOnce } from '#engine/picture';
import { inBrowser } from '#engine/platform';
import { fontsReady } from '#engine/text/fonts';
import { fontOf } from '#engine/text/style';
import { TITLE_FONT } from './letters';
import { type Draw, type Fill, painted } from './paint';
import { PICTURES, type PictureName } from './pictures';

/** A shared picture by name, the address of a file, or a collage. */
export type Source = PictureName | (string & {}) | Picture;

interface Image {
  readonly content: CanvasImageSource;
  /** The part of it that counts as the thing itself, in its own pixels. */
  readonly inner: readonly [left: number, top: number, width: number, height: number];
}

const images = new Map<Source, Image | null>();
const paintings = new Map<Picture, Promise<unknown>>();
/** Pictures that the painting under way still lacks: when they have arrived, it is painted again. */
let lacking: Promise<unknown>[] = [];

/** Like `painted`, but `draw` may `stamp` pictures that are still on their way. */
export function collage(width: number, height: number, margin: number, draw: Draw, resolution = RESOLUTION) {
  const picture = painted(width, height, margin, draw, resolution);
  if (!inBrowser) return picture;
  hasPictures(picture.texture);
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

/** Whether there is anything to stamp yet. */
export const hasArrived = (source: Source) => !!images.get(source);

/** Draws a picture around x, y, as wide as `size`. */
export function stamp(ctx: Ctx, source: Source, x: number, y: number, size: number) {
  const image = images.get(source);
  if (image === undefined) lacking.push(imageArrives(source));
  if (!image || isRehearsal(ctx)) return;
  const [left, top, width, height] = image.inner;
  const { width: allWidth, height: allHeight } = image.content as HTMLCanvasElement;
  const scale = size / width;
  ctx.imageSmoothingQuality = 'high';
  const [fromLeft, fromTop] = [x - (left + width / 2) * scale, y - (top + height / 2) * scale];
  ctx.drawImage(image.content, fromLeft, fromTop, allWidth * scale, allHeight * scale);
}

/** Writes a few letters around x, y, with an outline. */
export function write(ctx: Ctx, words: string, x: number, y: number, size: number, fill: Fill, outline: string) {
  const style = { size, font: TITLE_FONT };
  let arrived = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrived = resolve;
  });
  if (!fontsReady(words, style, arrived)) lacking.push(arrival);
  ctx.font = fontOf(style);
  ctx.textAlign = 'center';
  ctx.lineJoin = 'round';
  ctx.strokeStyle = outline;
  ctx.lineWidth = size * 0.2;
  ctx.strokeText(words, x, y + size * 0.355);
  ctx.fillStyle = fill;
  ctx.fillText(words, x, y + size * 0.355);
}
