// The rules for goods of the exchange shop that client and server share: prices, limits, and how goods are delivered.
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { GoodsTypeEnum } from '#core/proto/enums';

/** How goods come: sent by post, delivered into the game, or credited to a phone. */
export const FORM = { address: 1, delivered: 2, topUp: 3 } as const;
/** By their `goodsflag`. */
const FORMS = [FORM.address, FORM.address, FORM.delivered, FORM.topUp, FORM.delivered] as const;
export const formOf = (row?: GiftMallRow) => row && FORMS[row.goodsflag];

/** The value of `rareflag` for goods that are on offer for some hours. */
export const FEATURED = 1;
/** The same for the goods for diamonds that have a place of their own above the others. */
export const BANNER = 2;

/** How many of the goods have been sold, and how many of them to this player. */
export interface Taken {
  readonly boughtNum: number;
  readonly boughtTimes: number;
}

export const costOf = ({ price, discount }: GiftMallRow, count = 1) => Math.round(price * discount * count);

/** Whether the goods come by the game's own mail, so that the form needs no address. */
export const isDelivered = ({ type, subtype }: GiftMallRow) => type === GoodsTypeEnum.Type_Diamond || !subtype;

export const stockLeft = ({ stocklimit }: GiftMallRow, { boughtNum }: Taken) =>
  stocklimit < 0 ? Number.POSITIVE_INFINITY : Math.max(0, stocklimit - boughtNum);

/** How many more this player may buy. */
export const allowedLeft = ({ userbuylimit }: GiftMallRow, { boughtTimes }: Taken) =>
  userbuylimit < 0 ? Number.POSITIVE_INFINITY : Math.max(0, userbuylimit - boughtTimes);

/** The most that one order may ask for, no matter how much the player owns. */
export const mostAtOnce = (row: GiftMallRow, taken: Taken) =>
  Math.min(formOf(row) === FORM.address ? 1 : Number.POSITIVE_INFINITY, stockLeft(row, taken), allowedLeft(row, taken));

/** The number by which phone credit of 30 yuan is asked for. */
export const PHONE_CREDIT = 1001;
/** The fish tickets that it costs, for players who have no card for it. */
export const CREDIT_TICKETS = 300;

/** The shop takes any number of this length. What an account is bound to has to begin with 1 as well. */
export const isElevenDigits = (text: string) => /^\d{11}$/.test(text);

/** Whether the text is a full address: name, phone, province, then city and street, separated by "/". */
export const isAddress = (text: string) => {
  const [name = '', phone = '', province = '', street = '', ...more] = text.split('/').map((part) => part.trim());
  return !!name && isElevenDigits(phone) && !!province && !!street && !more.length && text.length <= 200;
};
