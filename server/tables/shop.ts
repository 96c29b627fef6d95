// What money buys. Prices are in yuan; nothing is paid here, a purchase is only played. Rules of thumb: a yuan buys 10000
// gold or 10 diamonds in the mall, twice that on the first visit, and two to eight times that in a pack that comes once, day by
// day or for a while.

import { ITEM, PACK } from '#core/items/ids';
import { called, inChinese, type Words } from '../core/translate';
import { type Items, itemText } from './amounts';
import { LUCKY_STAR, NOBLE_CARD } from './items';
import { keyed } from './keyed';
import { vipRow } from './vip';

export interface Purchase {
  readonly id: string;
  readonly name: string;
  /** Yuan. */
  readonly amount: number;
  readonly gives: Items;
  /** The cannon that it unlocks, and what it gives to those who have a better one. */
  readonly cannon?: readonly [multiple: number, instead: Items];
  /** Hours of a golden frame around the player's picture. */
  readonly frameHours?: number;
}

const gold = (count: number) => [ITEM.gold, count] as const;
const diamonds = (count: number) => [ITEM.diamond, count] as const;

// ── the mall ──

export interface MallGoods extends Purchase {
  /** 0 the gold tab, 1 the diamond tab. */
  readonly tag: 0 | 1;
  readonly position: number;
  /** Given on top; gold goods give it from the second purchase on. */
  readonly bonus: number;
}

export const GOLD_A_YUAN = 10_000;
const DIAMONDS_A_YUAN = 10;

// yuan, bonus in percent, hours of the frame
const SIZES = [
  [6, 0, 0],
  [30, 5, 0],
  [68, 8, 0],
  [128, 10, 24],
  [328, 15, 72],
  [648, 20, 168],
] as const;

/** The first purchase of each gold goods counts twice. */
export const MALL: readonly MallGoods[] = (['JB', 'ZS'] as const).flatMap((family, tag) =>
  SIZES.map(([amount, percent, frameHours], i): MallGoods => {
    const count = amount * (tag ? DIAMONDS_A_YUAN : GOLD_A_YUAN);
    return {
      id: `${family}_0${i + 1}`,
      name: inChinese(tag ? ['{0}钻石', '{0}鑽石', '{0} Gems'] : ['{0}金币', '{0}金幣', '{0} Gold'], count),
      amount,
      gives: [tag ? diamonds(count) : gold(count)],
      tag: tag as 0 | 1,
      position: i + 1,
      bonus: Math.floor((count * percent) / 100),
      frameHours,
    };
  }),
);

/** What the mall gives for the same money. */
export const worthOf = ({ amount }: Purchase): Items => [diamonds(amount * DIAMONDS_A_YUAN)];

const byMallId = keyed(MALL, 'id');
export const mallGoods = (id: string): MallGoods | undefined => byMallId[id];

/**
 * What goods of the mall bring: gold counts twice the first time, and has a bonus from then on; diamonds always have it. Each
 * VIP level adds its own to the gold.
 */
export function mallOffer({ gives, tag, bonus }: MallGoods, timesSold: number, vip: number) {
  const [item, count] = gives[0]!;
  const isFirst = tag === 0 && !timesSold;
  const noble = tag === 0 ? Math.floor((count * (vipRow(vip)?.percent ?? 0)) / 100) : 0;
  return { item, count, bonus: (isFirst ? 0 : bonus) + noble, isFirst };
}

// ── packs ──

/** What a feature sells, in the `goods.ts` of its folder. */
export type FeatureGoods = readonly (Omit<Purchase, 'name'> & { readonly name: Words })[];

const files = import.meta.glob('../features/*/goods.ts', { eager: true }) as Record<string, { goods: FeatureGoods }>;
const ofFeatures = Object.values(files).flatMap(({ goods }) => goods);

export const PURCHASES: readonly Purchase[] = [
  {
    id: 'SC_01',
    name: inChinese(['首充礼包', '首儲禮包', 'Starter Pack']),
    amount: 6,
    gives: [gold(180_000), diamonds(60), [ITEM.lock, 10], [ITEM.freeze, 10]],
  },
  {
    id: 'SC_02',
    name: inChinese(['首充豪华礼包', '首儲豪華禮包', 'Deluxe Starter Pack']),
    amount: 30,
    gives: [gold(600_000), diamonds(200), [ITEM.lamp, 10], [ITEM.silverWarhead, 3]],
    cannon: [300, [diamonds(50)]],
  },
  { id: PACK.monthlyCard, name: called(`item_${ITEM.nobleCard}`), amount: 30, gives: NOBLE_CARD.once },
  { id: PACK.luckyStar, name: called(`item_${ITEM.luckyStar}`), amount: 12, gives: LUCKY_STAR },
  ...ofFeatures.map((one) => ({ ...one, name: inChinese(one.name) })),
  ...MALL,
];

const byId = keyed(PURCHASES, 'id');

/** What a purchase id stands for. */
export const goods = (id: string): Purchase | undefined => byId[id];

/** `hall_mall`, as clients read it: the products of the stores. */
export const HALL_MALL_TABLE = keyed(
  PURCHASES.map(({ id, name, amount, gives, cannon }) => ({
    id,
    name,
    amount,
    content: itemText(gives),
    cannon: cannon?.[0],
    productIDApple: `deepsea.${id.toLowerCase()}`,
    productIDGoogle: `deepsea_${id.toLowerCase()}`,
  })),
  'id',
);
