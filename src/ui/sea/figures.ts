// Figures made of layers that hang on each other by joints. Their sheets and tables are baked from clay (`npm run clay`).
import { Rectangle, Texture } from 'pixi.js';
import { textureFrom } from '../../engine/picture';
import type { OwnLife } from './ownLives';

type Pair = readonly [x: number, y: number];
type Box = readonly [x: number, y: number, width: number, height: number];

/** Right, down, degrees clockwise and size of each layer at the end of a movement; 0 for those that stay. */
export type Pose = readonly (0 | readonly [number, number, number, number])[];

export interface Layer {
  readonly name: string;
  /** Where it lies on the sheet. */
  readonly frame: Box;
  /** Its corner, and what it turns around, from the middle of the figure. */
  readonly at: Pair;
  readonly joint: Pair;
  /** The layer that it hangs on. */
  readonly on?: number;
  /** Degrees by which its far end bends. */
  readonly soft?: number;
  /** A life of its own, beside the poses. */
  readonly does?: OwnLife;
}

/** All in pixels of the sheet. */
export interface Figure {
  /** So many pixels count as its width. */
  readonly width: number;
  /** Seconds of a stroke. */
  readonly beat: number;
  /** In the order of drawing. */
  readonly layers: readonly Layer[];
  /** Its shadow is so many times as large as on the sheet. */
  readonly shade: { readonly frame: Box; readonly at: Pair; readonly size: number };
  readonly poses: Readonly<Record<'swim' | 'hit' | 'win' | 'die', Pose>>;
}

const byName = <T>(files: Record<string, T>) =>
  Object.fromEntries(Object.entries(files).map(([file, it]) => [/(\w+)\.\w+$/.exec(file)![1]!, it]));

export const FIGURES: Readonly<Record<string, Figure>> = byName(
  import.meta.glob('../cast/puppets/*.json', { eager: true, import: 'default' }),
);
const SHEETS: Readonly<Record<string, string>> = byName(
  import.meta.glob('../cast/puppets/*.webp', { eager: true, import: 'default', query: '?url' }),
);

/** The pieces of a figure: its layers in their order, then its shadow. */
export type Pieces = readonly Texture[];

const arriving = new Map<string, Promise<Pieces | null>>();
const arrived = new Map<string, Pieces>();

/** Those that are there already. */
export const piecesAtHand = (name: string) => arrived.get(name);

/** Fetches the sheet of a figure. What cannot be had is asked for again by the next one. */
export function piecesOf(name: string) {
  const known = arriving.get(name);
  if (known) return known;
  const pieces = cutOut(name);
  arriving.set(name, pieces);
  void pieces.then((cut) => (cut ? arrived.set(name, cut) : arriving.delete(name)));
  return pieces;
}

async function cutOut(name: string): Promise<Pieces | null> {
  const source = (await textureFrom(SHEETS[name]!))?.source;
  const { layers, shade } = FIGURES[name]!;
  return source ? [...layers, shade].map(({ frame }) => new Texture({ source, frame: new Rectangle(...frame) })) : null;
}
