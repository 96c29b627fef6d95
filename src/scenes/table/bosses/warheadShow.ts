// The warheads that a boss pays beside his gold: the rarest prize, so they stand in his win, at both sides of his figure, each in a light
// of its own and with its name.
import { LOOKS } from '#core/fish/looks';
import { PackManager } from '#core/items/PackManager';
import { backOut } from '#engine/ease';
import { delay, scaleTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { face, floating, glow, moving, rays, spin, text } from '#ui';
import { isSerpent } from '#ui/table';

/** Between the names of two kinds. */
const GAP = 30;
/** Size of all names: at this, each of them takes two lines in English, and one in Chinese. */
const NAME = 36;
/** Width of a warhead, as a part of its place. */
const PART = 0.66;

/** How high they stand beside the figure on a great win. */
const HEIGHT = 96;
/** From so far beside the figure's middle on they are clear of it, and how large it is then: serpents are long. */
const FIGURE = { usual: { half: 150, scale: 1 }, serpent: { half: 230, scale: 0.8 } };
/** Width of each place there, by how many kinds there are. */
const PLACES = [0, 250, 250, 220, 190];

export interface Won {
  readonly id: number;
  readonly count: number;
}

export interface Warheads {
  /** The type of the boss who pays them. */
  readonly by: number;
  readonly won: readonly Won[];
}

/** A warhead in its light, with how many there are, and its name above it: the title and the sum of the win stand below. */
function warhead(id: number, count: number, place: number) {
  const size = place * PART;
  const light = moving(rays(size * 1.05, 16, '#ffffff #ffe88a #ff9a2e', 0.85), spin(12));
  const picture = moving(face(PackManager.loadPropSpriteFrame(id), [size, size]), floating(8, 1.6));
  const name = text(PackManager.getItemName(id), NAME, { style: 'banner', wrap: place - GAP });
  name.setAnchor(0.5, 0);
  const many = text(`×${count}`, Math.min(74, size * 0.46), { style: 'bigWin' });
  return new Node().add(
    glow(size * 0.9, '255,214,120', 1),
    light,
    picture,
    many.at(size * 0.4, -size * 0.3),
    name.at(0, size * 0.54),
  );
}

const widthBeside = (kinds: number) => PLACES[kinds] ?? PLACES.at(-1)!;

const figureOf = (type: number) => FIGURE[isSerpent(LOOKS[type]!.skin) ? 'serpent' : 'usual'];

/** How far aside the figure goes for an odd number of kinds: they stand in a row with it. */
const asideFor = (kinds: number) => (kinds % 2 ? (-kinds * widthBeside(kinds)) / 2 : 0);

/** The figure of a great win makes room for them. */
export function makeRoom(figure: Node, { by, won }: Warheads) {
  figure.at(figure.x + asideFor(won.length), figure.y, { scale: figureOf(by).scale });
}

/** Where a great win shows each kind, from its middle: an even number stands at both sides of the figure. */
export function placeBeside(i: number, { by, won }: Warheads) {
  const kinds = won.length;
  const place = widthBeside(kinds);
  const { half } = figureOf(by);
  const inRow = half + asideFor(kinds) + (i + 0.5) * place;
  const atSides = (i % 2 ? 1 : -1) * (half + (Math.floor(i / 2) + 0.5) * place);
  return { x: kinds % 2 ? inRow : atSides, y: HEIGHT };
}

/** The warheads of a great win, one popping up after the other. */
export const warheadsBeside = (all: Warheads) =>
  all.won.map(({ id, count }, i) => {
    const { x, y } = placeBeside(i, all);
    const one = warhead(id, count, widthBeside(all.won.length)).at(x, y, { scale: 0 });
    one.run(sequence(delay(0.5 + i * 0.25), scaleTo(0.3, 1, 1, backOut)));
    return one;
  });
