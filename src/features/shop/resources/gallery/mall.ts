// The second layout of the mall with goods of every kind, which only the gallery shows.
import { ITEM } from '#core/items/ids';
import { plainPrefab } from '#engine/prefab';
import type { Goods } from '../../mall/ShopLayer';
import createShop from '../common/mall/ShopLayer';

/**
 * `more` is spread last and so replaces the defaults. Through `never` the result passes as Goods,
 * and the compiler doesn't notice a missing or misspelt field.
 */
const goods = (position: number, more: object) => ({ position, show: true, get: [], present: [], ...more }) as never;

/**
 * Each row carries other fields: a first purchase, a time, a present, or goods already bought.
 */
const item: Goods[] = [
  goods(1, { id: 'SC_01', tag: 3, amount: 6 }),
  goods(2, { id: 'JB_01', tag: 0, amount: 6, get: [{ id: ITEM.gold, count: 60_000 }], first: 1 }),
  goods(3, { id: 'JB_04', tag: 0, amount: 128, get: [{ id: ITEM.gold, count: 1_280_000 }], first: 1, time: 24 }),
  goods(4, { id: 'JB_02', tag: 0, amount: 30, get: [{ count: 300_000 }], present: [{ count: 15_000 }], isBuy: 1 }),
  goods(5, { id: 'ZS_02', tag: 1, amount: 30, get: [{ count: 300 }], present: [{ count: 15 }] }),
];

/**
 * Hands the rows straight to the method for the answer, so no request is needed here.
 */
export default plainPrefab(() => {
  const shop = createShop();
  shop.httpResp({ item });
  return shop.node;
});
