// Cannons. A multiple is what a shot costs, in gold. Up to 3000 the ladder is climbed with diamonds and each step pays
// gold back; beyond, cannons are forged from crystals. Rule of thumb: a new player climbs a step every minute or two for the
// first ten, and comes to 100 on his first evening; later he finds some 35 diamonds a day, which is a week to 300 and two
// months to 1000.

import { ITEM } from '#core/items/ids';
import { CRYSTALS } from './amounts';
import { keyed } from './keyed';

type Counts = Readonly<Record<string, number>>;

export interface CannonRow {
  num: number;
  /** "1": forged; "0": unlocked with diamonds. */
  type: '0' | '1';
  /** Diamonds, either way. */
  diamondCost: number;
  /** Gold that the unlocking gives. */
  winGold: number;
  costItems: Counts;
  /** Chance that a forge succeeds, in percent. */
  prob: number;
  /** What makes it succeed for sure. */
  probIncrease: Counts;
  /** Percent on top of the score of the big-award contest. */
  grandPrix: number;
}

/** Whether it takes a forge to get it, and not diamonds alone. */
export const isForged = ({ type }: CannonRow) => type === '1';

/** What unlocked cannons add to that score, from each of these on. Every forging adds more. */
const BONUSES = [
  [1, 0],
  [100, 2],
  [500, 4],
  [1000, 6],
  [3000, 8],
] as const;

const unlocked = ([num, diamondCost, winGold]: readonly [number, number, number]): CannonRow => ({
  num,
  type: '0',
  diamondCost,
  winGold,
  costItems: {},
  prob: 100,
  probIncrease: {},
  grandPrix: BONUSES.findLast(([from]) => num >= from)![1],
});

const forged = ([num, diamondCost, crystals, prob, essence, grandPrix]: readonly number[]): CannonRow => ({
  num: num!,
  type: '1',
  diamondCost: diamondCost!,
  winGold: 0,
  costItems: Object.fromEntries(CRYSTALS.map((id) => [id, crystals!])),
  prob: prob!,
  probIncrease: { [ITEM.essence]: essence! },
  grandPrix: grandPrix!,
});

/** The cannon that everyone has from the start. */
export const FIRST_CANNON = 1;

export const CANNONS: readonly CannonRow[] = [
  // multiple, diamonds, gold back
  ...(
    [
      [FIRST_CANNON, 0, 0],
      [2, 5, 100],
      [5, 8, 200],
      [10, 10, 300],
      [20, 12, 600],
      [30, 15, 1000],
      [50, 20, 2000],
      [70, 25, 3000],
      [100, 40, 8000],
      [150, 60, 25_000],
      [200, 80, 30_000],
      [300, 100, 40_000],
      [400, 120, 50_000],
      [500, 150, 60_000],
      [600, 180, 70_000],
      [700, 200, 80_000],
      [800, 220, 90_000],
      [900, 250, 100_000],
      [1000, 300, 120_000],
      [1500, 400, 150_000],
      [2000, 500, 200_000],
      [2500, 600, 250_000],
      [3000, 800, 300_000],
    ] as const
  ).map(unlocked),
  // multiple, diamonds, crystals of each colour, chance, essence, contest bonus
  ...[
    [3500, 20, 10, 60, 3, 9],
    [4000, 30, 12, 55, 4, 10],
    [4500, 40, 15, 50, 6, 11],
    [5000, 50, 20, 45, 8, 12],
    [6000, 60, 25, 40, 10, 13],
    [7000, 70, 30, 35, 13, 14],
    [8000, 80, 35, 30, 16, 15],
    [9000, 90, 40, 25, 20, 16],
    [10_000, 100, 50, 20, 25, 18],
  ].map(forged),
];

/** `cannon_list` */
export const CANNON_TABLE = keyed(CANNONS, 'num');

/** All multiples, from the smallest to the highest. */
export const cannonLadder = CANNONS.map(({ num }) => num);

export const nextCannon = (multiple: number) => CANNONS.find(({ num }) => num > multiple);

/** Percent on the points of the big-award contest for whoever has unlocked that cannon. */
export const contestPercent = (multiple: number) => CANNONS.findLast(({ num }) => num <= multiple)!.grandPrix;

/** So many steps fit the screen that shows the ladder. */
const SHOWN_STEPS = 5;

/**
 * The step that a player can unlock next, marked by `status` 1, with what stands around it on the ladder. Nothing where
 * forging begins.
 */
export function unlockSteps(unlocked: number) {
  const steps = CANNONS.filter((cannon) => !isForged(cannon) && cannon.diamondCost > 0);
  const next = steps.findIndex(({ num }) => num > unlocked);
  if (next < 0) return [];
  const from = Math.max(0, Math.min(next - 2, steps.length - SHOWN_STEPS));
  return steps.slice(from, from + SHOWN_STEPS).map(({ num, diamondCost, winGold }, i) => ({
    num,
    costDiamond: diamondCost,
    winGold,
    status: from + i === next ? 1 : 0,
    type: 0,
  }));
}

// ── the second cannon, which fires magic stones in the energy room ──

export interface SecondaryCannonRow {
  /** What a shot costs, in magic stones. */
  shell: number;
  picIcon: string;
  diamondCost: number;
  /** Chance that each spirit adds, in percent; up to three go in. */
  showProb: number;
}

export const FIRST_SECONDARY_CANNON = 100;

const SECONDARY_CANNONS = [
  [FIRST_SECONDARY_CANNON, 0],
  [200, 40],
  [300, 35],
  [500, 30],
  [700, 25],
  [1000, 22],
  [1500, 20],
  [2000, 17],
  [3000, 14],
  [5000, 11],
  [7000, 9],
  [10_000, 7],
].map(
  // every forge asks for the 20 diamonds without which the client does not begin one
  ([shell, showProb]): SecondaryCannonRow => ({
    shell: shell!,
    picIcon: 'p_cannon_12',
    diamondCost: 20,
    showProb: showProb!,
  }),
);

/** `secondary_cannon_conf` */
export const SECONDARY_CANNON_TABLE = keyed(SECONDARY_CANNONS, 'shell');
export const secondaryLadder = SECONDARY_CANNONS.map(({ shell }) => shell);
export const nextSecondaryCannon = (unlocked: number) => SECONDARY_CANNONS.find(({ shell }) => shell > unlocked);
