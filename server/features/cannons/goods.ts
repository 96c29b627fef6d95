// Packs that bring the next great cannon at once.
import { ITEM } from '#core/items/ids';
import type { FeatureGoods } from '../../tables/shop';

/**
 * `cannonGifts` turns each pack into a row for clients, keyed by the first number of `cannon`, so
 * no two packs may share it. It builds the awards from `gives` with `Object.fromEntries`: an item
 * listed twice there would keep only its last count. ZP_01 becomes cannonLevel 500, with 500,000
 * gold among its awards.
 */
export const goods = [
  {
    id: 'ZP_01',
    name: ['直升500倍炮礼包', '直升500倍砲禮包', '500x Cannon Pack'],
    amount: 30,
    gives: [
      [ITEM.gold, 500_000],
      [ITEM.diamond, 100],
      [ITEM.lock, 20],
      [ITEM.silverWarhead, 2],
    ],
    cannon: [500, [[ITEM.diamond, 200]]],
  },
  {
    id: 'ZP_02',
    name: ['直升1000倍炮礼包', '直升1000倍砲禮包', '1000x Cannon Pack'],
    amount: 98,
    gives: [
      [ITEM.gold, 2_000_000],
      [ITEM.diamond, 300],
      [ITEM.rage, 10],
      [ITEM.goldWarhead, 3],
    ],
    cannon: [1000, [[ITEM.diamond, 800]]],
  },
  {
    id: 'ZP_03',
    name: ['直升5000倍炮礼包', '直升5000倍砲禮包', '5000x Cannon Pack'],
    amount: 328,
    gives: [
      [ITEM.gold, 8_000_000],
      [ITEM.diamond, 1000],
      [ITEM.essence, 10],
      [ITEM.diamondWarhead, 3],
    ],
    cannon: [5000, [[ITEM.diamond, 3000]]],
  },
] satisfies FeatureGoods;
