// What the server's table says of each of the goods in the exchange shop.
import type { GoodsKindEnum, GoodsTypeEnum } from '../proto/enums';

export interface GiftMallRow {
  goodsIndex: number;
  goodsname: string;
  type: GoodsTypeEnum;
  subtype: GoodsKindEnum;
  /** 0 on the pages, 1 the featured offer for tickets, 2 the banner of the diamond page. */
  rareflag: number;
  /** The form that takes the order; `FORM` in the shop's `giftRows.ts` names them. */
  goodsflag: number;
  price: number;
  discount: number;
  costitemid: number;
  itemid: number;
  /** So many of the item. */
  itemnum: number;
  /** Address of a picture; without one, real goods look like their item, too. */
  icon: string;
  /** How many there are in all; -1 is no limit. */
  stocklimit: number;
  /** How many each player may buy; -1 is no limit. */
  userbuylimit: number;
  userbuyviplimit: number;
  /** Sorts the page. */
  top: number;
  isShow: boolean;
  itemupshelf: boolean;
  /** The VIP level from which the goods are shown. */
  showviplimit: number;
}
