// What two prize wheels can give together. Their results are multiplied, but no fish pays more or less than its range: the server
// draws from these pairs, and the game shows no field that has no part in any of them. After each multiple, several factors can follow:
// the first wheel never gives the second one's result away.
import type { Species } from './species';

interface WheelPair {
  readonly multiple: number;
  readonly factor: number;
  readonly total: number;
}

/** So many factors can follow a multiple at least, or no prize begins with it. */
const OPEN = 3;

/** All pairs whose product lies within a fish's range. */
export const wheelPairs = (
  [multiples, factors]: NonNullable<Species['wheels']>,
  [least, most]: readonly [number, number],
): WheelPair[] =>
  multiples.flatMap((multiple) => {
    const pairs = factors.map((factor) => ({ multiple, factor, total: Math.round(multiple * factor) }));
    const paid = pairs.filter(({ total }) => total >= least && total <= most);
    return paid.length < OPEN ? [] : paid;
  });
