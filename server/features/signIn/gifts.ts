// What signing in brings, day by day and month by month.
import { ITEM } from '#core/items/ids';
import type { Items } from '../../tables/amounts';

const gold = (count: number) => [ITEM.gold, count] as const;
const diamonds = (count: number) => [ITEM.diamond, count] as const;

export const SIGN_DAYS: readonly { readonly reward: Items; readonly vipDouble?: true }[] = [
  { reward: [gold(5000)] },
  { reward: [[ITEM.freeze, 3]], vipDouble: true },
  { reward: [gold(10_000)] },
  { reward: [diamonds(15)], vipDouble: true },
  { reward: [gold(15_000)] },
  { reward: [[ITEM.lamp, 2]], vipDouble: true },
  { reward: [diamonds(50)], vipDouble: true },
];

/** Chests for so many days of a month. */
export const SIGN_CHESTS: readonly { readonly days: number; readonly rewards: Items }[] = [
  { days: 3, rewards: [gold(10_000), [ITEM.lock, 5]] },
  { days: 10, rewards: [gold(30_000), diamonds(20), [ITEM.lamp, 2]] },
  { days: 18, rewards: [gold(60_000), diamonds(50), [ITEM.silverWarhead, 1]] },
  { days: 25, rewards: [gold(100_000), diamonds(100), [ITEM.goldWarhead, 1]] },
];

/** A new player's spin multiplies the next day's reward by one of these. */
export const SIGN_MULTIPLIERS = [
  { by: 2, weight: 50 },
  { by: 3, weight: 30 },
  { by: 5, weight: 15 },
  { by: 10, weight: 5 },
] as const;

/** Gold a day, from that VIP level on. */
const VIP_GOLD = [
  { vip: 0, count: 0 },
  { vip: 1, count: 10_000 },
  { vip: 3, count: 20_000 },
  { vip: 5, count: 50_000 },
  { vip: 7, count: 100_000 },
];
export const vipSignGold = (level: number) => VIP_GOLD.findLast(({ vip }) => level >= vip)!.count;
