// What the game gives away: at the start, each day, and to those who are broke. Rule of thumb: a day with all of it brings
// about 80000 gold to a player who never pays, so the first classic room opens on the second day.

import { FIRST_GIFT_LEVEL, ITEM, levelGift } from '#core/items/ids';
import type { Items } from './amounts';
import { draw, type Weighted } from './draw';
import { vipRow } from './vip';

const gold = (count: number) => [ITEM.gold, count] as const;
const diamonds = (count: number) => [ITEM.diamond, count] as const;

/** The chest that waits for a new player; its window has four places. */
export const SAILING_GIFT: Items = [gold(2000), diamonds(10), [ITEM.lamp, 2], [levelGift(FIRST_GIFT_LEVEL), 1]];

// ── the daily free gift ──

export const FREE_GIFTS_A_DAY = 3;
export const FREE_GIFT_PAUSE = 10 * 60_000;
/** Gold for everybody, and for each VIP level. */
export const FREE_GIFT_GOLD = [3000, 2000] as const;
export const freeGift = (vip: number): Items => [gold(FREE_GIFT_GOLD[0] + FREE_GIFT_GOLD[1] * vip)];

// ── signing in ──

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

export const vipSignGold = (vip: number) =>
  vip >= 7 ? 100_000 : vip >= 5 ? 50_000 : vip >= 3 ? 20_000 : vip >= 1 ? 10_000 : 0;

// ── the wheels ──

interface Sector extends Weighted {
  readonly award: readonly [item: number, count: number];
}

/** Once a day, free. */
export const SIGN_WHEEL: readonly Sector[] = [
  { award: gold(2000), weight: 25 },
  { award: [ITEM.lock, 2], weight: 15 },
  { award: gold(5000), weight: 20 },
  { award: diamonds(5), weight: 12 },
  { award: gold(10_000), weight: 10 },
  { award: [ITEM.freeze, 2], weight: 10 },
  { award: diamonds(20), weight: 3 },
  { award: [ITEM.lamp, 1], weight: 3 },
  { award: gold(50_000), weight: 1.5 },
  { award: [ITEM.ticket, 10], weight: 0.5 },
];

/** The sector where a wheel stops, from 0. */
export const spin = (wheel: readonly Sector[], chance: number) => wheel.indexOf(draw(wheel, chance));

// ── relief for the broke ──

/** How long the first, the second and the third of a day are waited for. */
export const RELIEF_WAITS = [10_000, 60_000, 180_000] as const;
export const reliefGold = (vip: number) => Math.max(10_000, vipRow(vip)?.alms ?? 0);

// ── coming back ──

/** Days without a visit after which somebody comes back, and for how long he is welcomed. */
export const COMEBACK_AFTER = 14;
export const COMEBACK_LASTS = 7;

/** One for each day on which he is here. */
export const COMEBACK_DAYS: readonly Items[] = [
  [gold(50_000)],
  [diamonds(30)],
  [[ITEM.lamp, 5]],
  [gold(100_000)],
  [diamonds(60)],
  [[ITEM.goldWarhead, 2]],
];

/** For those who follow the makers of the game, once. */
export const FOLLOW_GIFT: Items = [gold(20_000), diamonds(20)];
