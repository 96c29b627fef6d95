// What two prize wheels can give together. Their results are multiplied, but no fish pays more or less than its range: the server
// draws from these pairs, and the game shows no field that has no part in any of them.
import type { Species } from './species';

interface WheelPair {
  readonly multiple: number;
  readonly factor: number;
  readonly total: number;
}

/** All pairs whose product lies within a fish's range. */
export const wheelPairs = (
  [multiples, factors]: NonNullable<Species['wheels']>,
  [least, most]: readonly [number, number],
): WheelPair[] =>
  multiples
    .flatMap((multiple) => factors.map((factor) => ({ multiple, factor, total: Math.round(multiple * factor) })))
    .filter(({ total }) => total >= least && total <= most);
