// Chance that goes by weight.

/** Something that chance picks: the heavier, the likelier. */
export interface Weighted {
  readonly weight: number;
}

/** Picks by weight; `chance` is from 0 up to, but not including, 1. */
export function draw<T extends Weighted>(choices: readonly T[], chance: number): T {
  let left = chance * choices.reduce((sum, { weight }) => sum + weight, 0);
  for (const choice of choices) {
    left -= choice.weight;
    if (left < 0) return choice;
  }
  return choices.at(-1)!; // sums of fractions may be a trifle short
}
