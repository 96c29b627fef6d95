// Divides the chief's prize into pieces for his gallery, one for each button at most. Together, the pieces are what the
// server has decided.

import { random } from '#core/base/chance';
import { ITEM } from '#core/items/ids';

export interface Piece {
  readonly id: number;
  readonly count: number;
}

/** Number of buttons in the gallery, and of the columns above them. */
export const COLUMNS = 7;
/** Gold is only divided into whole thousands. */
const THOUSAND = 1000;

/** How much a piece keeps when it is divided. All of it if that is not possible; for items, chance decides, too. */
function firstPart({ id, count }: Piece) {
  if (id === ITEM.gold) {
    const thousands = Math.floor(count / THOUSAND);
    return thousands > 1 ? THOUSAND * random(1, thousands - 1) : count;
  }
  return count > 1 && random(0, 1) ? random(1, count - 1) : count;
}

/**
 * Starts with one piece for each kind of item, and divides pieces as long as there are free columns. The second parts
 * are at the end.
 */
export function piecesOf(things: readonly Piece[], gold: number): Piece[] {
  const whole = [...things.slice(0, COLUMNS - 1), { id: ITEM.gold, count: gold }];
  const pieces = [...whole];
  whole.forEach((piece, i) => {
    if (pieces.length >= COLUMNS) return;
    const { id, count } = piece;
    const part = firstPart(piece);
    if (part === count) return;
    pieces[i] = { id, count: part };
    pieces.push({ id, count: count - part });
  });
  return pieces;
}

/** What may run past between the prizes: from `least` to `most`, in `unit`s. */
const FILLERS = [
  { id: ITEM.gold, least: 300, most: 500, unit: THOUSAND },
  ...[ITEM.goldWarhead, ITEM.platinumWarhead, ITEM.diamondWarhead, ITEM.supremeWarhead].map((id) => ({
    id,
    least: 1,
    most: 10,
    unit: 1,
  })),
];

/** Something that runs past between the prizes. */
export function filler(): Piece {
  const { id, least, most, unit } = FILLERS[random(0, FILLERS.length - 1)]!;
  return { id, count: random(least, most) * unit };
}
