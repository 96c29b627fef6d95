// The three cards that a golden-flower fish carries. A table gives the ranks, and the fish's id decides the suits, so
// that all players see the same cards.
import { getJsonByFileName } from '#core/base/tables';
import { seededRandom } from '#ui/paint';

/** A row of the table `jinhua_conf`. */
export interface HandRow {
  /** 1 high card, 2 pair, 3 straight, 4 flush, 5 straight flush, 6 three of a kind. */
  readonly cardType: number;
  readonly cardName: string;
}

/** A card: `site` is its place from the left, `number` its rank from ten (0) to ace (4), `color` its suit. */
export interface Card {
  readonly site: number;
  readonly number: number;
  readonly color: number;
}

/** Letters of `cardName`, by the rank that they stand for. */
const RANKS = ['S', 'J', 'Q', 'K', 'A'];
/** The values of `cardType` that decide how a hand is dealt. */
const TYPE = { highCard: 1, flush: 4, straightFlush: 5 };

const characterTranslateNumber = (character: string) => RANKS.indexOf(character);

export function dealCards({ cardType, cardName }: HandRow, seed: number): Card[] {
  const chance = seededRandom(seed);
  const shuffled = <T>(all: readonly T[]) =>
    all
      .map((one) => [chance(), one] as const)
      .sort(([a], [b]) => a - b)
      .map(([, one]) => one);
  const isOneSuit = cardType === TYPE.flush || cardType === TYPE.straightFlush;
  const suits = shuffled([0, 1, 2, 3]);
  const numbers = [...cardName].map(characterTranslateNumber);
  const placed = cardType === TYPE.highCard || cardType === TYPE.flush ? shuffled(numbers) : numbers;
  return placed.map((number, site) => ({ site, number, color: suits[isOneSuit ? 0 : site]! }));
}

type Hands = Readonly<Record<string, HandRow>>;

/** The hand with that id; undefined if there is none, or if the table can't be loaded. */
export const handOf = async (cardId: number) => ((await getJsonByFileName('jinhua_conf')) as Hands | null)?.[cardId];
