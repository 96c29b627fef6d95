// Pictures: textures that are there at once and fill themselves when their file arrives. Paths lead to them by patterns.
import { Assets, Rectangle, Texture } from 'pixi.js';
import { frame } from './frame';
import { sourceOf } from './packs';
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

// ── from files and addresses ──

// what a worker decodes is black in some browsers, and the others decode as well without one
Assets.setPreferences({ preferWorkers: false });

const files = new Map<string, Picture>();
const arriving = new Set<Promise<unknown>>();

/** The picture in a file, whose size is known before it is there. The same address is the same picture. */
export function pictureFrom(url: string, width: number, height: number): Picture {
  const known = files.get(url);
  if (known) return known;
  const picture = coming(url, width, height);
  files.set(url, picture);
  return picture;
}

/** Pictures of one size that lie on a sheet, in rows of so many. */
export const rowsFrom = (url: string, count: number, columns: number, width: number, height: number) =>
  Array.from({ length: count }, (_, i) => coming(url, width, height, { count, columns, i }));

/** Which of the pictures on a sheet. */
interface Cell {
  readonly count: number;
  readonly columns: number;
  readonly i: number;
}
const WHOLE: Cell = { count: 1, columns: 1, i: 0 };

function coming(url: string, width: number, height: number, cell = WHOLE) {
  const texture = new Texture({
    source: Texture.EMPTY.source,
    frame: new Rectangle(0, 0, 1, 1), // its part of the file is known once that is there
    orig: new Rectangle(0, 0, width, height),
    dynamic: true,
  });
  if (inBrowser) expect(fill(texture, url, cell));
  return new Picture(texture);
}

/** A file that gets lost on the way is asked for again, once a second. */
const AGAIN = { strategy: 'retry', retryCount: 30, retryDelay: 1000 } as const;

/** What is in a file; null when it cannot be had. */
export async function textureFrom(url: string) {
  const src = await sourceOf(url);
  return Assets.load<Texture>({ src, data: { autoGenerateMipmaps: true } }, AGAIN).catch(() => null);
}

async function fill(texture: Texture, url: string, { count, columns, i }: Cell) {
  const loaded = await textureFrom(url);
  if (!loaded) {
    // who wants it next asks again
    for (const known of [files, byPath]) {
      for (const [key, picture] of known) if (picture.texture === texture) known.delete(key);
    }
    return warnOnce(`The picture ${url} cannot be loaded`);
  }
  const [wide, high] = [loaded.source.width / columns, loaded.source.height / Math.ceil(count / columns)];
  texture.frame.copyFrom(new Rectangle((i % columns) * wide, Math.floor(i / columns) * high, wide, high));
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
const PICTURE_COMES_WITHIN = 8;

/** Resolves once nothing that has been asked for is missing any more, or takes too long. */
export async function picturesArrived() {
  let waiting = true;
  const all = async () => {
    while (waiting && arriving.size) await Promise.allSettled([...arriving]);
  };
  let stop = () => {};
  const late = new Promise<void>((done) => {
    stop = frame.after(PICTURE_COMES_WITHIN, () => {
      arriving.clear(); // nor does who asks next
      done();
    });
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
