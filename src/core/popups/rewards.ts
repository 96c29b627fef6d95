// What the reward pop-up is told, and the amounts that balances keep back until the player has seen them.

export type Award = readonly [id: number, count: number];

export type CongratulationsData = readonly [
  awards: readonly Award[],
  sure?: (() => void) | null,
  /** What a task brings besides items: the first page tells it. */
  task?: string | null,
  /** Every count counts twice. */
  double?: boolean | null,
  /** Nothing was kept back. */
  released?: boolean | null,
  /** "Exchanged" instead of "received". */
  exchanged?: boolean | null,
];

/** By item; the same record announces the amounts and releases them. */
export function amountsOf([awards, , , double]: CongratulationsData) {
  const amounts: Record<number, number> = {};
  for (const [id, count] of awards) amounts[id] = (amounts[id] ?? 0) + count * (double ? 2 : 1);
  return amounts;
}
