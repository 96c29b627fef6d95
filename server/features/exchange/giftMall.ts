// The exchange shop: what fish tickets and diamonds buy. A fish ticket is worth 1000 gold, as a diamond is, and ten of them a
// yuan. Real goods are ordered like in a real shop; nobody sends them here.
import { HOUR } from '#core/base/days';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { ITEM } from '#core/items/ids';
import { GoodsKindEnum, GoodsTypeEnum } from '#core/proto/enums';
import { BANNER, FEATURED, FORM } from '#features/exchange/giftShop/giftRows';
import { inChinese } from '../../core/translate';
import { ITEM_TABLE } from '../../tables/items';
import { keyed } from '../../tables/keyed';

/**
 * Builds the rows of the shop from a few defaults and small groups of overrides, then indexes them
 * by `goodsIndex`. Each row starts as an item paid for in fish tickets, and its `Rest` changes
 * whatever differs. giftShop.ts filters the list to decide what is on sale, and looks single rows
 * up by index when it takes, shows or cancels an order.
 */
type Rest = Partial<GiftMallRow>;

/**
 * Fills in the defaults and spreads `rest` last, so that an override wins over any of them. `top`
 * comes from the last three digits of the index: 1104 gives 104, and 2101 gives 101.
 */
const row = (goodsIndex: number, itemid: number, itemnum: number, price: number, rest: Rest): GiftMallRow => {
  // The item must exist in `ITEM_TABLE`; a missing one throws here while the module is loading,
  // not when a player opens the shop.
  const { name } = ITEM_TABLE[itemid]!;
  return {
    goodsIndex,
    goodsname: itemnum > 1 ? inChinese(['{0}×{1}', '{0}×{1}', '{0}×{1}'], name, itemnum) : name,
    type: GoodsTypeEnum.Type_JiangQuan,
    subtype: GoodsKindEnum.Kind_GameItem,
    rareflag: 0,
    goodsflag: FORM.delivered,
    price,
    discount: 1,
    costitemid: ITEM.ticket,
    itemid,
    itemnum,
    icon: '',
    stocklimit: -1,
    userbuylimit: -1,
    userbuyviplimit: 0,
    top: goodsIndex % 1000,
    isShow: true,
    itemupshelf: true,
    showviplimit: 0,
    ...rest,
  };
};

/**
 * The top-up form makes giftShop.ts ask for an eleven-digit phone number in place of an address.
 */
const card = { subtype: GoodsKindEnum.Kind_Cards, goodsflag: FORM.topUp };
const household = { subtype: GoodsKindEnum.Kind_Life, goodsflag: FORM.address, stocklimit: 100, userbuylimit: 1 };
/**
 * Spreads `household` first and then overrides it: the address form and the limit of 1 per player
 * stay, while the stock drops from 100 to 3.
 */
const featured = { ...household, subtype: GoodsKindEnum.Kind_Electronic, rareflag: FEATURED, stocklimit: 3 };
/**
 * The two fields belong together: `type` puts a row on the diamond page, and `costitemid` decides
 * what is taken from the buyer.
 */
const forDiamonds = { type: GoodsTypeEnum.Type_Diamond, costitemid: ITEM.diamond };
/**
 * Any `rareflag` keeps a row out of the random draw of diamond goods. Banners are on sale without
 * being drawn, so they need both this flag and the diamond type.
 */
const banner = { ...forDiamonds, rareflag: BANNER, userbuylimit: 1 };
/** Opened from the bag only: the card itself is what it costs. */
const fromBag = (costitemid: number) => ({ ...card, costitemid, isShow: false });

/**
 * An index must be unique and keep its meaning, because players' orders and the counts of sold and
 * bought goods are stored under it. The order of the featured rows matters as well: giftShop.ts
 * picks one by the day's number modulo how many are on the shelf, now three, so adding or moving
 * one changes which is offered on a given day.
 */
export const GIFT_MALL: readonly GiftMallRow[] = [
  // hot exchange
  row(1001, ITEM.gold, 50_000, 50, {}),
  row(1002, ITEM.diamond, 50, 50, {}),
  row(1003, ITEM.lock, 10, 20, {}),
  row(1004, ITEM.lamp, 5, 50, {}),
  row(1005, ITEM.spirit, 1, 30, { userbuylimit: 50 }),
  row(1006, ITEM.silverWarhead, 1, 20, {}),
  row(1007, ITEM.goldWarhead, 1, 50, {}),
  row(1008, ITEM.platinumWarhead, 1, 100, {}),
  row(1009, ITEM.diamondWarhead, 1, 200, { showviplimit: 1 }),
  row(1010, ITEM.supremeWarhead, 1, 500, { showviplimit: 3, userbuyviplimit: 3 }),

  // real goods
  row(1101, ITEM.creditCard, 1, 300, card),
  row(1102, ITEM.topUp50, 1, 500, card),
  row(1103, ITEM.topUp100, 1, 1000, { ...card, userbuyviplimit: 1 }),
  row(1104, ITEM.hairDryer, 1, 2000, household),
  row(1105, ITEM.humidifier, 1, 2000, household),
  row(1106, ITEM.soyMilkMaker, 1, 4000, household),
  row(1107, ITEM.riceCooker, 1, 5000, household),
  row(1108, ITEM.camera, 1, 30_000, { ...household, stocklimit: 10, userbuyviplimit: 3 }),
  row(1201, ITEM.smartWatch, 1, 25_000, { ...featured, discount: 0.8 }),
  row(1202, ITEM.smartphone, 1, 60_000, { ...featured, discount: 0.8 }),
  row(1203, ITEM.laptop, 1, 90_000, { ...featured, discount: 0.8 }),

  // for diamonds
  row(2001, ITEM.lock, 20, 40, { ...forDiamonds, discount: 0.9 }),
  row(2002, ITEM.freeze, 20, 60, { ...forDiamonds, discount: 0.9 }),
  row(2003, ITEM.lamp, 5, 50, { ...forDiamonds, discount: 0.8 }),
  row(2004, ITEM.rage, 5, 50, { ...forDiamonds, discount: 0.8, showviplimit: 3 }),
  row(2005, ITEM.gold, 100_000, 100, { ...forDiamonds, discount: 0.9 }),
  row(2006, ITEM.gold, 500_000, 500, { ...forDiamonds, discount: 0.85 }),
  row(2007, ITEM.spirit, 3, 90, { ...forDiamonds, discount: 0.9 }),
  row(2008, ITEM.redCrystal, 20, 60, forDiamonds),
  row(2009, ITEM.yellowCrystal, 20, 60, forDiamonds),
  row(2010, ITEM.blueCrystal, 20, 60, forDiamonds),
  row(2011, ITEM.greenCrystal, 20, 60, forDiamonds),
  row(2012, ITEM.essence, 5, 150, { ...forDiamonds, discount: 0.9 }),
  row(2013, ITEM.goldWarhead, 2, 100, { ...forDiamonds, discount: 0.9 }),
  row(2014, ITEM.platinumWarhead, 2, 200, { ...forDiamonds, discount: 0.9 }),
  row(2101, ITEM.gold, 1_000_000, 1000, { ...banner, discount: 0.7 }),
  row(2102, ITEM.diamondWarhead, 5, 1000, { ...banner, discount: 0.7 }),
  row(2103, ITEM.horn, 5, 250, { ...banner, discount: 0.6, showviplimit: 4 }),

  // what the bag's cards lead to
  row(3001, ITEM.topUp30, 1, 1, fromBag(ITEM.topUp30)),
  row(3002, ITEM.topUp50, 1, 1, fromBag(ITEM.topUp50)),
  row(3003, ITEM.topUp100, 1, 1, fromBag(ITEM.topUp100)),
];

/** `giftmall` */
export const GIFT_MALL_TABLE = keyed(GIFT_MALL, 'goodsIndex');
/**
 * Widens the type to admit a missing row, since the index may come from a request or from an order
 * saved earlier. Callers have to deal with undefined.
 */
export const giftGoods = (goodsIndex: number): GiftMallRow | undefined => GIFT_MALL_TABLE[goodsIndex];

/** The diamond page shows so many at a time. A refresh draws them anew. */
export const DIAMOND_GOODS_SHOWN = 8;
/** Diamonds for a refresh. */
export const DIAMOND_REFRESH_COST = 20;
/** Milliseconds between two that cost nothing. */
export const DIAMOND_REFRESH_PAUSE = 4 * HOUR;
