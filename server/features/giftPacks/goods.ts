// The packs of a day, and those that pay out step by step.
import { ITEM } from '#core/items/ids';
import type { Items } from '../../tables/amounts';
import type { FeatureGoods } from '../../tables/shop';

const gold = (count: number) => [ITEM.gold, count] as const;
const diamonds = (count: number) => [ITEM.diamond, count] as const;

/** What each day of a row of three gives, and the number by which the window of the daily gifts knows the pack. */
export const DAILY_PACKS = [
  {
    task: 2,
    id: 'MR_01',
    name: ['每日小礼包', '每日小禮包', 'Small Daily Pack'],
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
    name: ['每日中礼包', '每日中禮包', 'Medium Daily Pack'],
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
    name: ['每日大礼包', '每日大禮包', 'Big Daily Pack'],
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
    name: ['每日超级礼包', '每日超級禮包', 'Super Daily Pack'],
    amount: 328,
    days: [
      [gold(6_500_000), diamonds(1500), [ITEM.platinumWarhead, 5]],
      [gold(9_000_000), diamonds(2000), [ITEM.platinumWarhead, 8]],
      [gold(13_000_000), diamonds(3000), [ITEM.platinumWarhead, 15]],
    ],
  },
] as const satisfies readonly (Omit<FeatureGoods[number], 'gives'> & { task: number; days: readonly Items[] })[];

export const goods: FeatureGoods = [
  // what these give is claimed afterwards, stage by stage
  { id: 'CZ_01', name: ['成长礼包', '成長禮包', 'Growth Pack'], amount: 68, gives: [] },
  { id: 'CZ_02', name: ['七日投资计划', '七日投資計畫', '7-Day Basic Plan'], amount: 30, gives: [gold(300_000)] },
  {
    id: 'CZ_03',
    name: ['七日豪华投资计划', '七日豪華投資計畫', '7-Day Deluxe Plan'],
    amount: 98,
    gives: [gold(980_000)],
  },
  ...DAILY_PACKS.map(({ id, name, amount, days }) => ({ id, name, amount, gives: days[0] })),
];
