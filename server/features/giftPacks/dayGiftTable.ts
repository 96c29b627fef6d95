// The daily gifts as clients read them: what each day of a row gives, with what the same money buys in the mall beside it.
import { ITEM } from '#core/items/ids';
import type { Items } from '../../tables/amounts';
import { keyed } from '../../tables/keyed';
import { GOLD_A_YUAN } from '../../tables/shop';
import { DAILY_PACKS } from './goods';

/** The number of the gift that costs nothing. */
export const FREE_GIFT_TASK = 1;
const FREE_GOLD = { everybody: 3000, eachVipLevel: 2000 } as const;
export const freeGift = (vip: number): Items => [[ITEM.gold, FREE_GOLD.everybody + FREE_GOLD.eachVipLevel * vip]];

function dayMaps(days: readonly Items[], amount: number) {
  const usual = amount ? { [ITEM.gold]: amount * GOLD_A_YUAN } : {};
  return Object.fromEntries(
    [1, 2, 3].flatMap((day) => [
      [`awardMap_${day}`, Object.fromEntries(days[day - 1] ?? [])],
      [`oldAwardMap_${day}`, usual],
    ]),
  );
}

/** The first day of the free gift tells what everybody gets, the second what each VIP level adds. */
const freeDays = [FREE_GOLD.everybody, FREE_GOLD.eachVipLevel].map((count): Items => [[ITEM.gold, count]]);

export const DAY_GIFT_TABLE = keyed(
  [
    { id: FREE_GIFT_TASK, jfd_Id: '', ...dayMaps(freeDays, 0) },
    ...DAILY_PACKS.map(({ task, id, days, amount }) => ({ id: task, jfd_Id: id, ...dayMaps(days, amount) })),
  ],
  'id',
);
