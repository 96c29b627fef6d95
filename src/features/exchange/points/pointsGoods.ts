// What the points shop has for this player: which goods he sees, and how many of each he may still have today.
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';

type Goods = Answer<typeof ClientCmd.INTEGRAL_MALL_INFO>['goods'][number];

export interface PointsGoods extends Goods {
  /** How many a day at his VIP level. */
  readonly daily: number;
  readonly leftTimes: number;
  /** The VIP level that brings the first, or more; 0 when none does. */
  readonly opensAt: number;
}

/** `dailyTimes` of goods that anybody may have as often as he likes. */
const UNLIMITED = -1;

export function pointsGoodsFor(goods: Goods, vip: number): PointsGoods {
  // pairs of a VIP level and the count that it allows
  const limits = goods.buyLimit.split(',').map((pair) => pair.split('-').map(Number) as [level: number, count: number]);
  const daily = limits.find(([level]) => level === vip)?.[1] ?? 0;
  const leftTimes = goods.dailyTimes === UNLIMITED ? Number.POSITIVE_INFINITY : Math.max(0, daily - goods.boughtTimes);
  const opensAt = limits.find(([level, count]) => level > vip && count > 0)?.[0] ?? 0;
  return { ...goods, daily, leftTimes, opensAt };
}

/** Those that he sees at the glacier; what he has had enough of for today comes last. */
export const listedFor = (all: readonly Goods[], vip: number) =>
  all
    .filter(({ show }) => show >= 0 && show <= vip)
    .map((goods) => pointsGoodsFor(goods, vip))
    .sort((a, b) => Number(!a.leftTimes) - Number(!b.leftTimes) || a.order - b.order);
