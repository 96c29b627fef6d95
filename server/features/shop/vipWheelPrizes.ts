// The noble wheel: what a spin costs, and what stands on its ten fields. On average a spin wins about a third more than it
// costs, which is the privilege.
import { ITEM } from '#core/items/ids';
import type { Weighted } from '../../tables/draw';

/** Gold for one spin. */
export const SPIN_COST = 100_000;

interface Field extends Weighted {
  readonly item: number;
  readonly count: number;
}

/** Clockwise from the top; great prizes have small ones for neighbours. */
export const WHEEL: readonly Field[] = [
  { item: ITEM.gold, count: 1_000_000, weight: 2 },
  { item: ITEM.lock, count: 20, weight: 15 },
  { item: ITEM.gold, count: 80_000, weight: 19 },
  { item: ITEM.diamond, count: 300, weight: 5 },
  { item: ITEM.freeze, count: 20, weight: 15 },
  { item: ITEM.goldWarhead, count: 3, weight: 10 },
  { item: ITEM.gold, count: 500_000, weight: 4 },
  { item: ITEM.lamp, count: 5, weight: 12 },
  { item: ITEM.gold, count: 150_000, weight: 13 },
  { item: ITEM.diamond, count: 200, weight: 5 },
];
