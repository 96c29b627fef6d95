// A figure that swims the other way turns round as a body does, with its face to us: its picture lies on both flanks of an egg, which
// turns. Flat things beyond that egg, such as fins, turn like leaves.
import { Container } from 'pixi.js';
import { clamp } from '#engine/geometry';
import { Skin } from '../bending';
import type { Limbs } from './Limbs';
import type { Layer } from './sheets';
import { bend, LATER, type Soft, softOf } from './soft';

/** Where the middle of its face is, from -1 at its nose to 1 at its tail: from its side, it shows a little of the other cheek, too. */
const FACE = -0.6;

/** Its profile is not straight, so both halves of the face reach beyond the middle, by such a part of its depth. */
const LAPS = 0.05;

/** The more it looks at us, the further that other cheek goes behind the middle, or both flanks would show two eyes each. */
function fromFront(u: number, sin: number) {
  if (u > 1) return u;
  const halved = (2 * Math.max(0, u - FACE)) / (1 - FACE) - 1;
  return u + (halved - u) * sin;
}

/** Columns of points in each layer: enough to go round the flank. */
const COLUMNS = 9;
/** Rows of them. */
const ROWS = 5;

/** Where it lies in the figure, and half of its length, height and depth. */
export interface Egg {
  readonly x: number;
  readonly y: number;
  readonly long: number;
  readonly high: number;
  readonly deep: number;
}

/** 1 is the flank that we see when the turn is over. */
type Side = 1 | -1;

export class Turn {
  readonly art = new Container();
  private readonly flanks: Readonly<Record<Side, { art: Container; skins: readonly Skin[] }>>;
  private readonly softs: readonly Soft[];
  /** Sine and cosine of what is left of the turn. */
  private sin = 0;
  private cos = 1;

  constructor(
    private readonly limbs: Limbs,
    layers: readonly Layer[],
    private readonly egg: Egg,
  ) {
    this.softs = layers.map((layer) => softOf(layer, COLUMNS, ROWS));
    const flank = () => {
      const skins = layers.map((layer, i) => {
        const geometry = softOf(layer, COLUMNS, ROWS).grid;
        geometry.indices.set(TAIL_FIRST);
        return new Skin({ geometry, texture: limbs.parts[i]!.texture });
      });
      return { art: new Container({ children: skins }), skins };
    };
    this.flanks = { 1: flank(), [-1]: flank() };
  }

  /** `left`: radians of its turn that are left; half a turn is where it comes from. */
  show(left: number, phase: number) {
    const { limbs, softs, flanks, art } = this;
    this.cos = Math.cos(left);
    this.sin = Math.sin(left);
    const [above, below] = this.cos > 0 ? [flanks[1], flanks[-1]] : [flanks[-1], flanks[1]];
    if (art.children[1] !== above.art) art.addChild(below.art, above.art);
    for (let i = 0; i < softs.length; i++) {
      bend(softs[i]!, phase - limbs.depths[i]! * LATER);
      this.lay(i, 1);
      this.lay(i, -1);
    }
  }

  /** Puts a layer on one flank. */
  private lay(i: number, side: Side) {
    const { egg, cos, sin } = this;
    const skin = this.flanks[side].skins[i]!;
    const from = this.softs[i]!.grid.positions;
    const to = skin.geometry.positions;
    const part = this.limbs.parts[i]!;
    const [right, down] = [Math.cos(part.rotation) * part.scale.x, Math.sin(part.rotation) * part.scale.x];
    let onEgg = 0;
    let behind = 0;
    for (let at = 0; at < from.length; at += 2) {
      const [pointX, pointY] = [from[at]!, from[at + 1]!];
      const y = part.y + pointX * down + pointY * right;
      const x = part.x + pointX * right - pointY * down;
      // where the point lies on the egg, whose edges are at -1 and 1, and how far that bulges there: beyond it, all is flat
      const u = fromFront((x - egg.x) / egg.long, sin);
      const v = (y - egg.y) / egg.high;
      const bulge = Math.sqrt(Math.max(0, 1 - u * u - v * v));
      let place = u * egg.long * cos + side * egg.deep * bulge * sin;
      if (bulge) onEgg++;
      if (bulge && (side * bulge * cos) / egg.deep < (u * sin) / egg.long) {
        // the egg hides this point: it is drawn towards the rim
        behind++;
        const rim = side * Math.hypot(egg.long * cos, egg.deep * sin) * Math.sqrt(1 - v * v);
        place += (rim - place) * bulge;
      }
      to[at] = egg.x + place - side * egg.deep * LAPS * sin * clamp(-u, 0, 1) ** 3;
      to[at + 1] = y;
    }
    skin.texture = part.texture;
    const isHidden = onEgg > 0 && behind === onEgg;
    skin.alpha = isHidden ? 0 : part.alpha;
    skin.moved();
  }
}

/** The order of drawing: its face lies above what is behind that. */
const TAIL_FIRST = Array.from({ length: COLUMNS - 1 }, (_, i) => COLUMNS - 2 - i).flatMap((column) =>
  Array.from({ length: ROWS - 1 }, (_, row) => row * COLUMNS + column).flatMap((at) => {
    const below = at + COLUMNS;
    const next = at + 1;
    return [at, next, below + 1, at, below + 1, below];
  }),
);
