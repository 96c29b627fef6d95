// Figures made of layers that hang on each other by joints. Their sheets and tables are baked from clay (`npm run clay`).
import { Rectangle, Texture } from 'pixi.js';
import { textureFrom } from '#engine/picture';
import type { OwnLife } from './ownLives';

type Pair = readonly [x: number, y: number];
type Box = readonly [x: number, y: number, width: number, height: number];

/**
 * Right, down, degrees clockwise and size of each layer at the end of a movement; 0 for those that stay. Soft ones may also arch: degrees
 * clockwise by which their far end turns further than their joint.
 */
export type Pose = readonly (0 | readonly [number, number, number, number, number?])[];

export interface Layer {
  readonly name: string;
  /** Where it lies on the sheet. */
  readonly frame: Box;
  /** Its upper left corner, from the middle of the figure. */
  readonly at: Pair;
  /** What it turns around, from there as well. */
  readonly joint: Pair;
  /** The layer that it hangs on. */
  readonly on?: number;
  /** Degrees by which its far end bends. */
  readonly soft?: number;
  /** A life of its own, beside the poses. */
  readonly does?: OwnLife;
}

/** All in pixels of the sheet. */
export interface Sheet {
  /** In the order of drawing. */
  readonly layers: readonly Layer[];
  readonly poses: Readonly<Record<string, Pose>>;
}

/** The pieces of a figure: its layers in their order, then its shadow, if it has one on its sheet. */
export type Pieces = readonly Texture[];

/** What was baked, by the names of the files. */
export const byName = <T>(files: Record<string, T>) =>
  Object.fromEntries(Object.entries(files).map(([file, it]) => [/([\w-]+)\.\w+$/.exec(file)![1]!, it]));

/** Asks once for each name. What cannot be had is asked for again by the next one. */
export function askedOnce<T>(ask: (name: string) => Promise<T | null>) {
  const asked = new Map<string, Promise<T | null>>();
  return (name: string) => {
    const known = asked.get(name);
    if (known) return known;
    const answer = ask(name);
    asked.set(name, answer);
    void answer.then((it) => it ?? asked.delete(name));
    return answer;
  };
}

/** All figures of a kind: their tables, which are here at once, and their pictures, which come when they are asked for. */
export class Sheets<Table extends Sheet & { readonly shade?: { readonly frame: Box } }> {
  readonly tables: Readonly<Record<string, Table>>;
  private readonly files: Readonly<Record<string, string>>;
  private readonly arrived = new Map<string, Pieces>();

  constructor(tables: Record<string, unknown>, files: Record<string, unknown>) {
    this.tables = byName(tables as Record<string, Table>);
    this.files = byName(files as Record<string, string>);
  }

  /** The pictures that are there already. */
  atHand(name: string) {
    return this.arrived.get(name);
  }

  readonly piecesOf = askedOnce(async (name) => {
    const cut = await this.cutOut(name);
    if (cut) this.arrived.set(name, cut);
    return cut;
  });

  private async cutOut(name: string): Promise<Pieces | null> {
    const source = (await textureFrom(this.files[name]!))?.source;
    const { layers, shade } = this.tables[name]!;
    const frames = [...layers.map(({ frame }) => frame), ...(shade ? [shade.frame] : [])];
    return source ? frames.map((frame) => new Texture({ source, frame: new Rectangle(...frame) })) : null;
  }
}
