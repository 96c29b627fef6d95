// The three cards of a golden flower: the table of hands gives its ranks, and the fish itself the suits, so that all at the
// table see the same.
import { getJsonByFileName } from '../../../core/base/tables';
import { seededRandom } from '../../../ui/paint';

/** A row of `jinhua_conf`. */
export interface HandRow {
  /** 1 high card, 2 pair, 3 straight, 4 flush, 5 straight flush, 6 three of a kind. */
  readonly cardType: number;
  readonly cardName: string;
}

/** The place from the left, the rank from ten to ace, and the suit. */
export interface Card {
  readonly site: number;
  readonly number: number;
  readonly color: number;
}

const RANKS = ['S', 'J', 'Q', 'K', 'A'];
const [HIGH_CARD, FLUSH, STRAIGHT_FLUSH] = [1, 4, 5];

const characterTranslateNumber = (character: string) => RANKS.indexOf(character);

export function dealCards({ cardType, cardName }: HandRow, seed: number): Card[] {
  const chance = seededRandom(seed);
  const shuffled = <T>(all: readonly T[]) =>
    all
      .map((one) => [chance(), one] as const)
      .sort(([a], [b]) => a - b)
      .map(([, one]) => one);
  const isOneSuit = cardType === FLUSH || cardType === STRAIGHT_FLUSH;
  const suits = shuffled([0, 1, 2, 3]);
  const numbers = [...cardName].map(characterTranslateNumber);
  const placed = cardType === HIGH_CARD || cardType === FLUSH ? shuffled(numbers) : numbers;
  return placed.map((number, site) => ({ site, number, color: suits[isOneSuit ? 0 : site]! }));
}

type Hands = Readonly<Record<string, HandRow>>;

/** Nothing when the table cannot be had, or does not know the card. */
export const handOf = async (cardId: number) => ((await getJsonByFileName('jinhua_conf')) as Hands | null)?.[cardId];
