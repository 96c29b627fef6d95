// Offers to players who come back, with the price that is struck out.
import { ITEM } from '#core/items/ids';
import type { FeatureGoods } from '../../tables/shop';

/**
 * Three packs for sale, each giving its item and count pairs for `amount`. Every `original` is
 * five times its `amount`, as in 150 against 30. `as const satisfies` checks the shape while
 * keeping the ids as literal types.
 */
export const goods = [
  {
    id: 'HG_01',
    name: ['回归金币礼包', '回歸金幣禮包', 'Comeback Gold'],
    original: 30,
    amount: 6,
    gives: [
      [ITEM.gold, 300_000],
      [ITEM.lock, 10],
    ],
  },
  {
    id: 'HG_02',
    name: ['回归钻石礼包', '回歸鑽石禮包', 'Comeback Gems'],
    original: 150,
    amount: 30,
    gives: [
      [ITEM.diamond, 1500],
      [ITEM.lamp, 10],
    ],
  },
  {
    id: 'HG_03',
    name: ['回归弹头礼包', '回歸彈頭禮包', 'Comeback Warheads'],
    original: 340,
    amount: 68,
    gives: [
      [ITEM.gold, 2_400_000],
      [ITEM.goldWarhead, 20],
    ],
  },
] as const satisfies readonly (FeatureGoods[number] & { original: number })[];
