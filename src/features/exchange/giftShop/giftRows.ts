// What client and server both know of the goods of the exchange shop, and what they cost.
import type { GiftMallRow } from '../../../core/items/GiftMallRow';
import { GoodsTypeEnum } from '../../../core/proto/enums';

/** Sent by post, credited to a phone, or delivered into the game. */
export const FORM = { address: 1, delivered: 2, topUp: 3 } as const;

export const FEATURED = 1;
export const BANNER = 2;

/** More than these nobody orders at once. */
const MOST = 99;

/** How many of the goods are gone, and how many of them this player has had. */
export interface Taken {
  readonly boughtNum: number;
  readonly boughtTimes: number;
}

export const costOf = ({ price, discount }: GiftMallRow, count = 1) => Math.round(price * discount * count);

/** Whether it comes by the game's own mail, so that nobody has to say where he lives. */
export const isDelivered = ({ type, subtype }: GiftMallRow) => type === GoodsTypeEnum.Type_Diamond || !subtype;

export const stockLeft = ({ stocklimit }: GiftMallRow, { boughtNum }: Taken) =>
  stocklimit < 0 ? Number.POSITIVE_INFINITY : Math.max(0, stocklimit - boughtNum);

/** As many as the player may still have. */
export const allowedLeft = ({ userbuylimit }: GiftMallRow, { boughtTimes }: Taken) =>
  userbuylimit < 0 ? Number.POSITIVE_INFINITY : Math.max(0, userbuylimit - boughtTimes);

/** As many as one order may have, whatever the player owns. */
export const mostAtOnce = (row: GiftMallRow, taken: Taken) =>
  Math.min(row.goodsflag === FORM.address ? 1 : MOST, stockLeft(row, taken), allowedLeft(row, taken));

/** Fish tickets for phone credit of 30 yuan, for those who have no card for it. */
export const CREDIT_TICKETS = 300;

export const isPhoneNumber = (text: string) => /^\d{11}$/.test(text);

/** Name, phone, province, then city and street; no part has a "/" of its own. */
export const isAddress = (text: string) => {
  const [name = '', phone = '', province = '', street = '', ...more] = text.split('/').map((part) => part.trim());
  return !!name && isPhoneNumber(phone) && !!province && !!street && !more.length && text.length <= 200;
};
