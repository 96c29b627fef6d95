// How points are dealt to the cards: the cards tell a story, but their sum is what the server has paid.
import { random } from '../../../../core/base/chance';

const CARDS = 7;
/** Points come in tens. */
const TEN = 10;

/** Whole numbers, each at least 1, that add up to the total; there must be enough for all. */
function calNum(total: number, count: number): number[] {
  if (count <= 1) return [total];
  const portion = random(1, total - count + 1);
  return [portion, ...calNum(total - portion, count - 1)];
}

/** One for each card, the largest first. A small award has fewer cards; what is not a whole ten lies on the first. */
export function portionsOf(points: number) {
  const tens = Math.floor(points / TEN);
  if (tens < 1) return [points];
  const portions = calNum(tens, Math.min(CARDS, tens)).map((portion) => portion * TEN);
  portions.sort((a, b) => b - a);
  portions[0]! += points % TEN;
  return portions;
}
