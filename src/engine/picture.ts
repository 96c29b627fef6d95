// Pictures: textures that are there at once and fill themselves when their file arrives. Paths lead to them by patterns.
import { Assets, CanvasSource, type CanvasSourceOptions, Rectangle, Texture, TextureSource } from 'pixi.js';
import { frame } from './frame';
import { inBrowser } from './platform';

/** A texture with what a layout must know of it: the room for shadows around it, and how it may be stretched. */
export class Picture {
  constructor(
    readonly texture: Texture,
    /** Width of the rim for shadows and light, which does not count as part of the thing. */
    readonly margin = 0,
    /** Sides that keep their shape when it is stretched, rim included: left, top, right, bottom. */
    readonly slices?: readonly [number, number, number, number],
  ) {}

  get width() {
    return this.texture.width - this.margin * 2;
  }
  get height() {
    return this.texture.height - this.margin * 2;
  }
}

export const NO_PICTURE = new Picture(Texture.EMPTY);

// ── painted ──

export type Ctx = CanvasRenderingContext2D;

/** Pixels of this screen for one unit of space, in a window that fills it: the field is 1136 units wide. */
const sharpness = () => (Math.max(screen.width, screen.height) / 1136) * devicePixelRatio;

/** Canvas pixels for one unit of space: everything is painted at up to twice its size, as sharp as the screen can show it. */
export const RESOLUTION = inBrowser && sharpness() <= 1.5 ? 1.5 : 2;

/** Paints width × height with a margin all round. Where there is no canvas, the picture is empty and has its size. */
export function paintedTexture(width: number, height: number, draw: (ctx: Ctx) => void, resolution = RESOLUTION) {
  if (!inBrowser) return new Texture({ source: new TextureSource({ width, height }) });
  const paint = () => canvasOf(width, height, resolution, draw);
  return new Texture({ source: repaintable(paint, { resolution, autoGenerateMipmaps: true }) });
}

/** The same, but for those who cannot paint it again, or go on painting: its canvas stays. */
export function canvasTexture(width: number, height: number, draw: (ctx: Ctx) => void, resolution = 1) {
  if (!inBrowser) return new Texture({ source: new TextureSource({ width, height }) });
  const resource = canvasOf(width, height, resolution, draw);
  return new Texture({ source: new CanvasSource({ resource, resolution, autoGenerateMipmaps: true }) });
}

/** What the graphics card may not have yet, by the way to let go of its canvas. */
const wet = new Map<TextureSource, () => void>();

/** A painting that needs no canvas once the graphics card has it. Should the card lose it, it is painted again. */
export function repaintable(paint: () => HTMLCanvasElement, options: Omit<CanvasSourceOptions, 'resource'>) {
  let canvas: HTMLCanvasElement | null | undefined = paint();
  const source = new CanvasSource({ ...options, resource: canvas });
  const letGo = () => {
    canvas = undefined;
  };
  const get = () => {
    if (canvas === undefined) {
      canvas = paint();
      wet.set(source, letGo);
    }
    return canvas;
  };
  const set = (none: null) => {
    canvas = none; // the end of the source
    wet.delete(source);
  };
  Object.defineProperty(source, 'resource', { get, set });
  wet.set(source, letGo);
  return source;
}

/** Told now and then which textures the graphics card has. */
export function letDry(onCard: readonly TextureSource[]) {
  for (const source of onCard) {
    wet.get(source)?.();
    wet.delete(source);
  }
}

export function canvasOf(width: number, height: number, resolution: number, draw: (ctx: Ctx) => void) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width * resolution));
  canvas.height = Math.max(1, Math.ceil(height * resolution));
  const ctx = canvas.getContext('2d', { willReadFrequently: true })!;
  ctx.scale(resolution, resolution);
  draw(ctx);
  return canvas;
}

/** Pixels for one unit: what is blurred needs no more. */
const SOFT = 0.5;

/** Draws a group, then blurs it once: a filter on each shape would cost a whole painting each time. */
export function blurredGroup(ctx: Ctx, width: number, height: number, blur: number, draw: (ctx: Ctx) => void) {
  const drawn = canvasOf(width, height, SOFT, draw);
  const soft = canvasOf(width, height, SOFT, (on) => {
    on.filter = `blur(${blur * SOFT}px)`;
    on.drawImage(drawn, 0, 0, width, height);
  });
  ctx.drawImage(soft, 0, 0, width, height);
}

// ── from files and addresses ──

const files = new Map<string, Picture>();
const arriving = new Set<Promise<unknown>>();

/** The picture in a file, whose size is known before it is there. The same address is the same picture. */
export function pictureFrom(url: string, width: number, height: number): Picture {
  const known = files.get(url);
  if (known) return known;
  const texture = new Texture({
    source: Texture.EMPTY.source,
    orig: new Rectangle(0, 0, width, height),
    dynamic: true,
  });
  const picture = new Picture(texture);
  files.set(url, picture);
  if (inBrowser) expect(fill(texture, url));
  return picture;
}

async function fill(texture: Texture, url: string) {
  const loaded = await Assets.load<Texture>({ src: url, data: { autoGenerateMipmaps: true } }).catch(() => null);
  if (!loaded) return warnOnce(`The picture ${url} cannot be loaded`);
  texture.frame.copyFrom(new Rectangle(0, 0, loaded.source.width, loaded.source.height));
  texture.source = loaded.source;
  texture.update();
  // it stays as it is now: PixiJS would keep every sprite that still listens to it, even destroyed ones
  texture.dynamic = false;
  texture.removeAllListeners('update');
}

/** Lets `picturesArrived` wait for something. */
export function expect(arrival: Promise<unknown>) {
  arriving.add(arrival);
  arrival.finally(() => arriving.delete(arrival));
}

/** Seconds after which nobody waits for a picture any more; it may still come. */
const PATIENCE = 8;

/** Resolves once nothing that has been asked for is missing any more, or takes too long. */
export async function picturesArrived() {
  let waiting = true;
  const all = async () => {
    while (waiting && arriving.size) await Promise.allSettled([...arriving]);
  };
  let stop = () => {};
  const late = new Promise<void>((done) => {
    stop = frame.after(PATIENCE, done);
  });
  await Promise.race([all(), late]);
  waiting = false;
  stop();
}

// ── by path ──

type Painter = (...parts: string[]) => Picture;
const patterns: [RegExp, Painter][] = [];
const byPath = new Map<string, Picture>();

/** A table from paths to pictures; each `*` matches a part of the path, which the painter is given. */
export function addPictures(table: Record<string, Painter>) {
  for (const [pattern, painter] of Object.entries(table)) {
    const parts = tidy(pattern)
      .split('*')
      .map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
    patterns.push([new RegExp(`^${parts.join('(.*?)')}$`), painter]);
  }
}

/** The picture at a path. A missing one is told once and leaves the place empty. */
export function pictureAt(path: string): Picture {
  const key = tidy(path);
  const known = byPath.get(key);
  if (known) return known;
  const found = paintAt(key);
  if (!found) warnOnce(`There is no picture at ${key}`);
  byPath.set(key, found ?? NO_PICTURE);
  return found ?? NO_PICTURE;
}

export const hasPicture = (path: string) => patterns.some(([pattern]) => pattern.test(tidy(path)));

function paintAt(key: string) {
  for (const [pattern, painter] of patterns) {
    const match = pattern.exec(key);
    if (match) return painter(...match.slice(1));
  }
  return undefined;
}

/** A path with or without a leading "/" or "./" leads to the same thing, as does one with an ending. */
export const tidy = (path: string) => path.replace(/^(\.?\/)+/, '').replace(/\.(png|jpg|webp|prefab|json|mp3)$/, '');

const warned = new Set<string>();

export function warnOnce(text: string) {
  if (warned.has(text)) return;
  warned.add(text);
  console.warn(text);
}
