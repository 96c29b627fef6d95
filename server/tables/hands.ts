// The hands of three cards that the golden-flower fish carry, by card id. "S" is the ten.
import { keyed } from './keyed';

const RANKS = ['S', 'J', 'Q', 'K', 'A'] as const;
const STRAIGHTS = ['SJQ', 'JQK', 'QKA'];

/** Three different ranks that do not follow each other. */
const MIXED = RANKS.flatMap((a, i) =>
  RANKS.slice(i + 1).flatMap((b, j) => RANKS.slice(i + j + 2).map((c) => a + b + c)),
).filter((name) => !STRAIGHTS.includes(name));

/** Each kind of hand, from the weakest to the strongest, with its points for the day's ranking and its multiple. */
const KINDS = [
  { names: MIXED, points: 10, multiple: 20 },
  { names: RANKS.map((rank) => rank.repeat(2) + (rank === 'A' ? 'K' : 'A')), points: 30, multiple: 40 },
  { names: STRAIGHTS, points: 60, multiple: 80 },
  { names: MIXED, points: 100, multiple: 120 },
  { names: STRAIGHTS, points: 300, multiple: 200 },
  { names: RANKS.map((rank) => rank.repeat(3)), points: 500, multiple: 300 },
];

export interface HandRow {
  id: number;
  /** 1 high card, 2 pair, 3 straight, 4 flush, 5 straight flush, 6 three of a kind. */
  cardType: number;
  cardName: string;
  /** How many times the shot it pays. */
  multiple: number;
}

/** `jinhua_conf` */
export const HANDS: readonly HandRow[] = KINDS.flatMap(({ names, multiple }, i) =>
  names.map((cardName) => ({ cardType: i + 1, cardName, multiple })),
).map((row, i) => ({ id: i + 1, ...row }));
export const HAND_TABLE = keyed(HANDS, 'id');

/** Points and multiple of a hand. Better cards of the same kind make some points more. */
export function handWorth(id: number) {
  const hand = HAND_TABLE[id];
  if (!hand) return undefined;
  const { points } = KINDS[hand.cardType - 1]!;
  return { multiple: hand.multiple, points: points + RANKS.indexOf(hand.cardName[0] as (typeof RANKS)[number]) };
}
