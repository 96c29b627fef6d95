// The daily gifts as their window shows them: what the server says of each, with what the tables know of it.

import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';

export type DayGifts = Answer<typeof ClientCmd.CHARGE_DAYGIFT_INFO_REQ>;

type Counts = Readonly<Record<string, number>>;
type Day = 1 | 2 | 3;

/** A row of the table "recharge_daygift": counts by item for each day of a row, and what the mall gives for the same money. */
export type RechargeDayGiftRow = { readonly jfd_Id: string } & Readonly<
  Record<`awardMap_${Day}` | `oldAwardMap_${Day}`, Counts>
>;

export type DayGiftTable = Readonly<Record<string, RechargeDayGiftRow>>;

export interface Award {
  /** From 0. */
  readonly day: number;
  readonly itemId: number;
  readonly price: number;
  /** 0 when there is nothing to compare with. */
  readonly disPrice: number;
}

export interface DayGift {
  readonly id: number;
  readonly isFree: boolean;
  /** How often still today. */
  readonly leftTime: number;
  /** Days bought in a row. */
  readonly level: number;
  /** When the next free one can be taken. */
  readonly freeTime: number;
  /** What the store calls it. */
  readonly pId: string;
  readonly showItem: readonly Award[];
}

const WITH_AWARDS = 1;
const DAYS = [1, 2, 3] as const;

const awardsOf = (row: RechargeDayGiftRow) =>
  DAYS.flatMap((day) =>
    Object.entries(row[`awardMap_${day}`]).map(
      ([item, price]): Award => ({
        day: day - 1,
        itemId: Number(item),
        price,
        disPrice: row[`oldAwardMap_${day}`][item] ?? 0,
      }),
    ),
  );

/** Whether it can be bought, or taken for nothing. */
export const isAvailable = ({ isFree, leftTime, freeTime }: DayGift, now: number) =>
  leftTime > 0 && (!isFree || freeTime <= now);

/** In the order of the tabs: rows that have begun come first, a free gift that has to be waited for last. */
export function dayGiftsOf({ tasks }: DayGifts, table: DayGiftTable, now: number): DayGift[] {
  const gifts = tasks.flatMap(({ id, type, leftTime, level, freeTime }): DayGift[] => {
    const row = table[id];
    const showItem = row && type === WITH_AWARDS ? awardsOf(row) : [];
    const gift = { id, leftTime, level, freeTime: leftTime > 0 ? freeTime : 0, showItem };
    return row ? [{ ...gift, isFree: type === 0, pId: row.jfd_Id }] : [];
  });
  const later = gifts.find((gift) => gift.isFree && !isAvailable(gift, now));
  const place = (gift: DayGift) => (gift.level > 0 ? 0 : gift === later ? 2 : 1);
  return gifts.sort((a, b) => place(a) - place(b));
}

/** The one that the window opens with. When the player comes for something to take, what has been sold is passed over. */
export function firstOf(gifts: readonly DayGift[], now: number, jump = false) {
  const [first] = gifts;
  return (!first?.isFree || jump ? gifts.find((gift) => isAvailable(gift, now)) : undefined) ?? first;
}
