// What the points of the glacier buy, at what it is worth: warheads, and in the exchange shop also phone credit. The higher the VIP
// level, the more a day.
import { ITEM } from '#core/items/ids';
import { CREDIT_TICKETS } from '#features/exchange/giftShop/giftRows';
import { keyed } from '../../tables/keyed';
import { warheadOf } from '../../tables/warheads';

/** What a point stands for, in gold. */
const POINT = 50;
/** What a fish ticket stands for. */
const TICKET = 1000;

export interface PointsGoods {
  readonly goodsId: number;
  readonly item: number;
  /** Points for one. */
  readonly price: number;
  /** How many a day, by VIP level from 0. */
  readonly daily: readonly number[];
  readonly isGolden?: boolean;
  readonly isHot?: boolean;
  /** The shop at the table doesn't have it. */
  readonly isInHallOnly?: boolean;
}

const row = (
  goodsId: number,
  item: number,
  daily: readonly number[],
  more: Partial<PointsGoods> = {},
): PointsGoods => ({
  goodsId,
  item,
  price: (warheadOf(item)?.worth ?? 0) / POINT,
  daily,
  ...more,
});

export const POINTS_SHOP: readonly PointsGoods[] = [
  row(1, ITEM.bronzeWarhead, [5, 5, 6, 6, 8, 8, 10, 10, 15, 20]),
  row(2, ITEM.silverWarhead, [3, 3, 4, 5, 5, 6, 8, 10, 12, 15]),
  row(3, ITEM.goldWarhead, [1, 2, 2, 3, 3, 4, 5, 6, 8, 10], { isHot: true }),
  row(4, ITEM.platinumWarhead, [0, 1, 1, 2, 2, 3, 3, 4, 5, 6]),
  row(5, ITEM.diamondWarhead, [0, 0, 0, 1, 1, 1, 2, 2, 3, 4], { isGolden: true }),
  row(6, ITEM.supremeWarhead, [0, 0, 0, 0, 0, 1, 1, 1, 2, 3], { isGolden: true }),
  row(7, ITEM.creditCard, Array(10).fill(1), { price: (CREDIT_TICKETS * TICKET) / POINT, isInHallOnly: true }),
];

const byId = keyed(POINTS_SHOP, 'goodsId');

export const pointsGoods = (id: number): PointsGoods | undefined => byId[id];
