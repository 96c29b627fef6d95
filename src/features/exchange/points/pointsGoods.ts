// Which goods the points shop shows to this player, and how many of each he may still buy today.
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';

type Goods = Answer<typeof ClientCmd.INTEGRAL_MALL_INFO>['goods'][number];

export interface PointsGoods extends Goods {
  /** How many the player may buy a day, at his VIP level. */
  readonly daily: number;
  readonly leftTimes: number;
  /** The next VIP level that allows him to buy some, or more than now; 0 if there is none. */
  readonly opensAt: number;
}

/** The value of `dailyTimes` for goods without a daily limit. */
const UNLIMITED = -1;

export function pointsGoodsFor(goods: Goods, vip: number): PointsGoods {
  // pairs of a VIP level and the count that it allows
  const limits = goods.buyLimit.split(',').map((pair) => pair.split('-').map(Number) as [level: number, count: number]);
  const daily = limits.find(([level]) => level === vip)?.[1] ?? 0;
  const leftTimes = goods.dailyTimes === UNLIMITED ? Number.POSITIVE_INFINITY : Math.max(0, daily - goods.boughtTimes);
  const opensAt = limits.find(([level, count]) => level > vip && count > 0)?.[0] ?? 0;
  return { ...goods, daily, leftTimes, opensAt };
}

/** The goods that the player sees in the glacier room. Those that he can't buy any more today come last. */
export const listedFor = (all: readonly Goods[], vip: number) =>
  all
    .filter(({ show }) => show >= 0 && show <= vip)
    .map((goods) => pointsGoodsFor(goods, vip))
    .sort((a, b) => Number(!a.leftTimes) - Number(!b.leftTimes) || a.order - b.order);
