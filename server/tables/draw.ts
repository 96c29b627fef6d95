// Chance that goes by weight.

/** Something that chance picks: the heavier, the likelier. */
export interface Weighted {
  readonly weight: number;
}

/** Picks by weight; `chance` is from 0 up to, but not including, 1. */
export function draw<T extends Weighted>(choices: readonly T[], chance: number): T {
  let left = chance * choices.reduce((sum, { weight }) => sum + weight, 0);
  return choices.find(({ weight }) => (left -= weight) < 0) ?? choices[choices.length - 1]!;
}
