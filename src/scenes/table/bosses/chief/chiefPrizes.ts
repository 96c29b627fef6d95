// How the chief's prize is laid out for his gallery: as many pieces as there are buttons, at most. Together they are what the
// server has decided.

import { random } from '../../../../core/base/chance';
import { ITEM } from '../../../../core/items/ids';

export interface Piece {
  readonly id: number;
  readonly count: number;
}

/** The buttons of the gallery, and the columns above them. */
export const COLUMNS = 7;
/** Gold is cut into whole thousands. */
const THOUSAND = 1000;

/** A piece in two, if it can be cut and chance wants it. */
function halves({ id, count }: Piece): readonly Piece[] {
  const isGold = id === ITEM.gold;
  if (isGold ? count < 2 * THOUSAND : count < 2 || !random(0, 1)) return [{ id, count }];
  const part = isGold ? THOUSAND * random(1, Math.floor(count / THOUSAND) - 1) : random(1, count - 1);
  return [
    { id, count: part },
    { id, count: count - part },
  ];
}

/** Each kind once at first, then cut as long as there is room. The second halves stand last. */
export function piecesOf(things: readonly Piece[], gold: number): Piece[] {
  const whole = [...things.slice(0, COLUMNS - 1), { id: ITEM.gold, count: gold }];
  const pieces = [...whole];
  whole.forEach((piece, i) => {
    if (pieces.length >= COLUMNS) return;
    const [first, second] = halves(piece);
    pieces[i] = first!;
    if (second) pieces.push(second);
  });
  return pieces;
}

const FILLERS = [
  [ITEM.gold, 300, 500, THOUSAND],
  [ITEM.goldWarhead, 1, 10, 1],
  [ITEM.platinumWarhead, 1, 10, 1],
  [ITEM.diamondWarhead, 1, 10, 1],
  [ITEM.supremeWarhead, 1, 10, 1],
] as const;

/** What passes by between the prizes. */
export function filler(): Piece {
  const [id, least, most, unit] = FILLERS[random(0, FILLERS.length - 1)]!;
  return { id, count: random(least, most) * unit };
}
