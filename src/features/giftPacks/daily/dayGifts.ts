// Joins what the server says of the daily gifts with what the tables say of them, for their window.

import type { ClientCmd } from '#core/proto/ClientCmd';
import { DayGiftKind } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';

export type DayGifts = Answer<typeof ClientCmd.CHARGE_DAYGIFT_INFO_REQ>;

type Counts = Readonly<Record<string, number>>;
type Day = 1 | 2 | 3;

/**
 * A row of the table "recharge_daygift": for each day of a row, what the pack brings, and what the mall gives for the same
 * money.
 */
export type RechargeDayGiftRow = { readonly jfd_Id: string } & Readonly<
  Record<`awardMap_${Day}` | `oldAwardMap_${Day}`, Counts>
>;

export type DayGiftTable = Readonly<Record<string, RechargeDayGiftRow>>;

export interface Award {
  /** The day of the row, from 0 on. */
  readonly day: number;
  readonly itemId: number;
  readonly price: number;
  /** What the mall gives for the same money; 0 if it doesn't sell the item. */
  readonly disPrice: number;
}

export interface DayGift {
  readonly id: number;
  readonly isFree: boolean;
  /** How often the player can still have it today. */
  readonly leftTime: number;
  /** How many days in a row the player has bought it. */
  readonly level: number;
  /** The server's time at which the next free gift can be taken. */
  readonly freeTime: number;
  /** The purchase id of the pack. */
  readonly pId: string;
  readonly showItem: readonly Award[];
}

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

/** Whether the player can buy it now, or take it if it is free. */
export const isAvailable = ({ isFree, leftTime, freeTime }: DayGift, now: number) =>
  leftTime > 0 && (!isFree || freeTime <= now);

/**
 * The gifts in the order of their tabs: packs whose row has begun come first, and the free gift comes last while the player has
 * to wait for it.
 */
export function dayGiftsOf({ tasks }: DayGifts, table: DayGiftTable, now: number): DayGift[] {
  const gifts = tasks.flatMap(({ id, type, leftTime, level, freeTime }): DayGift[] => {
    const row = table[id];
    const showItem = row && type === DayGiftKind.paid ? awardsOf(row) : [];
    const gift = { id, leftTime, level, freeTime: leftTime > 0 ? freeTime : 0, showItem };
    return row ? [{ ...gift, isFree: type === DayGiftKind.free, pId: row.jfd_Id }] : [];
  });
  const place = (gift: DayGift) => {
    if (gift.level > 0) return 0;
    return gift.isFree && !isAvailable(gift, now) ? 2 : 1;
  };
  return gifts.sort((a, b) => place(a) - place(b));
}

/**
 * The gift that the window opens with: the first that the player can take or buy. Without `jump`, a free gift in the first tab
 * comes before that, even if he still has to wait for it.
 */
export function firstOf(gifts: readonly DayGift[], now: number, jump = false) {
  const [first] = gifts;
  if (first?.isFree && !jump) return first;
  return gifts.find((gift) => isAvailable(gift, now)) ?? first;
}
