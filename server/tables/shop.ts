// What money buys. Prices are in yuan; nothing is paid here, a purchase is only played. Rules of thumb: a yuan buys 10000
// gold or 10 diamonds in the mall, twice that on the first visit, and two to eight times that in a pack that comes once, day by
// day or for a while.

import { ITEM } from '#core/items/ids';
import { type Items, itemText } from './amounts';
import { FREE_GIFT_GOLD } from './gifts';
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

const GOLD_A_YUAN = 10_000;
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
      name: tag ? `${count}钻石` : `${count / 10_000}万金币`,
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

const CANNON_PACKS: readonly Purchase[] = [
  {
    id: 'ZP_01',
    name: '直升500倍炮礼包',
    amount: 30,
    gives: [gold(500_000), diamonds(100), [ITEM.lock, 20], [ITEM.silverWarhead, 2]],
    cannon: [500, [diamonds(200)]],
  },
  {
    id: 'ZP_02',
    name: '直升1000倍炮礼包',
    amount: 98,
    gives: [gold(2_000_000), diamonds(300), [ITEM.rage, 10], [ITEM.goldWarhead, 3]],
    cannon: [1000, [diamonds(800)]],
  },
  {
    id: 'ZP_03',
    name: '直升5000倍炮礼包',
    amount: 328,
    gives: [gold(8_000_000), diamonds(1000), [ITEM.essence, 10], [ITEM.diamondWarhead, 3]],
    cannon: [5000, [diamonds(3000)]],
  },
];

/** Offers to players who come back, with the price that is struck out. */
export const RETURN_OFFERS = [
  { id: 'HG_01', name: '回归金币礼包', original: 30, amount: 6, gives: [gold(300_000), [ITEM.lock, 10]] },
  { id: 'HG_02', name: '回归钻石礼包', original: 150, amount: 30, gives: [diamonds(1500), [ITEM.lamp, 10]] },
  { id: 'HG_03', name: '回归弹头礼包', original: 340, amount: 68, gives: [gold(2_400_000), [ITEM.goldWarhead, 20]] },
] as const satisfies readonly (Purchase & { original: number })[];

/** The four daily packs: what each day of a row of three gives. The free gift is not among them. */
export const DAILY_PACKS = [
  {
    task: 2,
    id: 'MR_01',
    name: '每日小礼包',
    amount: 6,
    days: [
      [gold(120_000), diamonds(30), [ITEM.lock, 3]],
      [gold(160_000), diamonds(40), [ITEM.lock, 5]],
      [gold(240_000), diamonds(60), [ITEM.lock, 10]],
    ],
  },
  {
    task: 3,
    id: 'MR_02',
    name: '每日中礼包',
    amount: 30,
    days: [
      [gold(600_000), diamonds(150), [ITEM.lamp, 3]],
      [gold(800_000), diamonds(200), [ITEM.lamp, 5]],
      [gold(1_200_000), diamonds(300), [ITEM.lamp, 10]],
    ],
  },
  {
    task: 4,
    id: 'MR_03',
    name: '每日大礼包',
    amount: 128,
    days: [
      [gold(2_500_000), diamonds(600), [ITEM.goldWarhead, 3]],
      [gold(3_500_000), diamonds(800), [ITEM.goldWarhead, 5]],
      [gold(5_000_000), diamonds(1200), [ITEM.goldWarhead, 10]],
    ],
  },
  {
    task: 5,
    id: 'MR_04',
    name: '每日超级礼包',
    amount: 328,
    days: [
      [gold(6_500_000), diamonds(1500), [ITEM.platinumWarhead, 5]],
      [gold(9_000_000), diamonds(2000), [ITEM.platinumWarhead, 8]],
      [gold(13_000_000), diamonds(3000), [ITEM.platinumWarhead, 15]],
    ],
  },
] as const satisfies readonly { task: number; id: string; name: string; amount: number; days: readonly Items[] }[];

export const PURCHASES: readonly Purchase[] = [
  {
    id: 'SC_01',
    name: '首充礼包',
    amount: 6,
    gives: [gold(180_000), diamonds(60), [ITEM.lock, 10], [ITEM.freeze, 10]],
  },
  {
    id: 'SC_02',
    name: '首充豪华礼包',
    amount: 30,
    gives: [gold(600_000), diamonds(200), [ITEM.lamp, 10], [ITEM.silverWarhead, 3]],
    cannon: [300, [diamonds(50)]],
  },
  { id: 'LB_02', name: '贵族月卡', amount: 30, gives: NOBLE_CARD.once },
  { id: 'LB_03', name: '幸运星礼包', amount: 12, gives: LUCKY_STAR },
  // what these give is claimed afterwards, stage by stage
  { id: 'CZ_01', name: '成长礼包', amount: 68, gives: [] },
  { id: 'CZ_02', name: '七日投资计划', amount: 30, gives: [gold(300_000)] },
  { id: 'CZ_03', name: '七日豪华投资计划', amount: 98, gives: [gold(980_000)] },
  ...CANNON_PACKS,
  ...DAILY_PACKS.map(({ id, name, amount, days }) => ({ id, name, amount, gives: days[0] })),
  ...RETURN_OFFERS,
  ...MALL,
];

const byId = keyed(PURCHASES, 'id');

/** What a purchase id stands for. Daily packs give more on the second and third day: see `dailyPack`. */
export const goods = (id: string): Purchase | undefined => byId[id];

/** What a daily pack gives on that day of the row, from 0. */
export const dailyPack = (id: string, day: number): Items | undefined =>
  DAILY_PACKS.find((pack) => pack.id === id)?.days[Math.min(day, 2)];

// ── the tables that clients read ──

/** `hall_mall`: the products of the stores. */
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

const counts = (items: Items) => Object.fromEntries(items);

/** `recharge_cannongift`: each pack is offered until the player has its cannon. */
export const CANNON_GIFT_TABLE = keyed(
  CANNON_PACKS.map(({ id, gives, cannon }) => ({ cannonLevel: cannon![0], jFD_ID: id, awardList: counts(gives) })),
  'cannonLevel',
);

/** The daily gift that costs nothing: its first day tells what everybody gets, the second what each VIP level adds. */
export const FREE_GIFT_TASK = 1;

/** `recharge_daygift`: a day's awards, with what the same money buys in the mall beside them. */
export const DAY_GIFT_TABLE = keyed(
  [
    {
      id: FREE_GIFT_TASK,
      jfd_Id: '',
      ...dayMaps(
        FREE_GIFT_GOLD.map((count) => [gold(count)]),
        0,
      ),
    },
    ...DAILY_PACKS.map(({ task, id, days, amount }) => ({ id: task, jfd_Id: id, ...dayMaps(days, amount) })),
  ],
  'id',
);

function dayMaps(days: readonly Items[], amount: number) {
  const usual = amount ? { [ITEM.gold]: amount * GOLD_A_YUAN } : {};
  return Object.fromEntries(
    [1, 2, 3].flatMap((day) => [
      [`awardMap_${day}`, counts(days[day - 1] ?? [])],
      [`oldAwardMap_${day}`, usual],
    ]),
  );
}
