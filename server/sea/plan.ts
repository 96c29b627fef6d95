// What swims where, and when. The board of a room says which fish live there and what they pay; the rest is a matter of
// company: the smaller, the more.
import type { Weighted } from '../tables/ids';
import { BOARD } from './standin';

/** Seconds of a sea, from one tide to the next. */
export const TIDE_EVERY = 300;
export const BOSS_EVERY = 75;
/** How many swim at a time; the sea wanders between the two. */
export const DENSITY = [42, 66] as const;

interface Company extends Weighted {
  readonly types: readonly number[];
  /** So many come together, one behind the other. */
  readonly school: readonly [least: number, most: number];
}

/** Bosses come one at a time, and never from the plan of the ordinary fish. */
const BOSSES = [14, 16, 17, 30, 40, 41, 42, 43, 44, 58, 65, 77, 801, 802, 803, 804, 806, 807, 808, 809];
/** Those with a power or a prize game of their own. */
const SPECIAL = [1, 25, 26, 53, 70, 204, 205, 206, 207, 208, 209, 210, 211, 805];
/** Called by a horn, or announced to the whole room. */
const CALLED = [3, 6, 101, 29, 80];

const company = (weight: number, school: Company['school'], types: readonly number[]): Company => ({
  weight,
  school,
  types,
});

function planOf(board: Readonly<Record<string, string>>) {
  const types = Object.keys(board).map(Number);
  const here = (some: readonly number[]) => types.filter((type) => some.includes(type));
  const paying = (low: number, high: number) =>
    types.filter((type) => {
      const least = Number.parseInt(board[type]!, 10);
      return least >= low && least <= high && ![...BOSSES, ...SPECIAL, ...CALLED].includes(type);
    });
  return {
    bosses: here(BOSSES),
    company: [
      company(50, [4, 8], paying(2, 8)),
      company(25, [2, 4], paying(9, 20)),
      company(12, [1, 2], paying(25, 48)),
      company(10, [1, 1], paying(50, 250)),
      company(3, [1, 1], here(SPECIAL)),
    ].filter((one) => one.types.length),
  };
}

export type Plan = ReturnType<typeof planOf>;
export const PLANS: Readonly<Record<string, Plan>> = Object.fromEntries(
  Object.entries(BOARD).map(([room, board]) => [room, planOf(board)]),
);
