// What the points of the glacier buy: warheads, at what they are worth. The higher the VIP level, the more a day.
import { ITEM } from '#core/items/ids';
import { keyed } from '../../tables/keyed';
import { warheadOf } from '../../tables/warheads';

/** What a point stands for, in gold. */
const POINT = 50;

export interface PointsGoods {
  readonly goodsId: number;
  readonly item: number;
  /** Points for one. */
  readonly price: number;
  /** How many a day, by VIP level from 0. */
  readonly daily: readonly number[];
  readonly isGolden?: boolean;
  readonly isHot?: boolean;
}

const row = (
  goodsId: number,
  item: number,
  daily: readonly number[],
  more: Partial<PointsGoods> = {},
): PointsGoods => ({
  goodsId,
  item,
  price: warheadOf(item)!.worth / POINT,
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
];

const byId = keyed(POINTS_SHOP, 'goodsId');

export const pointsGoods = (id: number): PointsGoods | undefined => byId[id];
