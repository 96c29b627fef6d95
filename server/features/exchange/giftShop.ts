// The exchange shop: what is on sale for whom, what has been ordered, and where each order stands.

import { DAY, dayEnds, dayOf, MINUTE } from '#core/base/days';
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { GoodsTypeEnum, OrderStatus } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import {
  BANNER,
  costOf,
  FEATURED,
  FORM,
  formOf,
  isAddress,
  isDelivered,
  isElevenDigits,
  mostAtOnce,
  stockLeft,
} from '#features/exchange/giftShop/giftRows';
import { feature } from '../../core/feature';
import { FROM, sendMail } from '../../core/mailBox';
import type { Player } from '../../core/player';
import { type Language, Refusal } from '../../core/refusal';
import { say } from '../../core/translate';
import type { World } from '../../core/world';
import { vipLevelOf } from '../../tables/vip';
import { checkContactCode } from '../account/binding';
import {
  DIAMOND_GOODS_SHOWN,
  DIAMOND_REFRESH_COST,
  DIAMOND_REFRESH_PAUSE,
  GIFT_MALL,
  GIFT_MALL_TABLE,
  giftGoods,
} from './giftMall';

// no goods are really sent
/** Until an order counts as sent: so long, it can be cancelled. */
const PACKING = 5 * MINUTE;
/** From then on until it counts as arrived. */
const TRAVELLING = 2 * DAY;

/** Orders that are remembered, for each player; more only while some are on their way. */
const REMEMBERED = 50;

interface Order {
  readonly id: string;
  readonly goods: number;
  readonly count: number;
  readonly cost: number;
  readonly at: number;
  isCancelled?: boolean;
  /** The state that the player has read. */
  seen: number;
  /** Where it goes; forgotten as soon as it has left. */
  to?: string;
}

const storeOf = (world: World) =>
  world.shared.keep('giftShop', () => ({ sold: {} as Record<string, number>, orders: 0 }));

const booksOf = (player: Player) =>
  player.keep('giftShop', () => ({
    bought: {} as Record<string, number>,
    orders: [] as Order[],
    /** Of the diamond page: what it shows, and when it may be drawn anew for nothing. */
    diamondGoods: [] as number[],
    freeAt: 0,
  }));

const takenOf = (player: Player, world: World, { goodsIndex }: GiftMallRow) => ({
  goodsIndex,
  boughtNum: storeOf(world).sold[goodsIndex] ?? 0,
  boughtTimes: booksOf(player).bought[goodsIndex] ?? 0,
});

// ── what is on sale ──

const isForDiamonds = ({ type }: GiftMallRow) => type === GoodsTypeEnum.Type_Diamond;

/** Another each day. */
function featuredAt(now: number) {
  const offers = GIFT_MALL.filter((row) => row.itemupshelf && row.rareflag === FEATURED);
  return offers[dayOf(now) % offers.length];
}

function drawDiamondGoods(player: Player, world: World) {
  const vip = vipLevelOf(player);
  const left = GIFT_MALL.filter(
    (row) => isForDiamonds(row) && row.itemupshelf && !row.rareflag && row.showviplimit <= vip,
  );
  const drawn = Array.from({ length: Math.min(DIAMOND_GOODS_SHOWN, left.length) }, () => {
    const [one] = left.splice(world.dice(0, left.length - 1), 1);
    return one!.goodsIndex;
  });
  booksOf(player).diamondGoods = drawn;
}

function diamondPage(player: Player, world: World) {
  const books = booksOf(player);
  if (!books.diamondGoods.length) drawDiamondGoods(player, world);
  const rows = books.diamondGoods.flatMap((index) => giftGoods(index) ?? []);
  return {
    goods: rows.map((row) => takenOf(player, world, row)),
    freeFreshtime: books.freeAt,
    payFreshcost: DIAMOND_REFRESH_COST,
  };
}

function isOnSale(player: Player, world: World, row: GiftMallRow) {
  if (!row.itemupshelf || row.showviplimit > vipLevelOf(player)) return false;
  if (row.rareflag === FEATURED) return row === featuredAt(world.now());
  return !isForDiamonds(row) || row.rareflag === BANNER || booksOf(player).diamondGoods.includes(row.goodsIndex);
}

// ── orders ──

function statusOf({ isCancelled, goods, at }: Order, now: number) {
  const form = formOf(giftGoods(goods));
  if (isCancelled) return OrderStatus.cancelled;
  if (form === FORM.delivered) return OrderStatus.sent; // it lies in the player's mail
  if (now < at + PACKING) return OrderStatus.new;
  return form === FORM.topUp || now >= at + PACKING + TRAVELLING ? OrderStatus.done : OrderStatus.sent;
}

/** Nothing more happens to it. */
const isOver = (order: Order, now: number) =>
  formOf(giftGoods(order.goods)) === FORM.delivered || statusOf(order, now) >= OrderStatus.done;

const hasNews = (player: Player, world: World) =>
  booksOf(player).orders.some((order) => order.seen !== statusOf(order, world.now()));

/** The list of orders for the player. Their states count as seen from then on. */
function records(player: Player, world: World, language: Language) {
  return booksOf(player).orders.map((order) => {
    const { id, goods, count, at } = order;
    const orderStatus = statusOf(order, world.now());
    order.seen = orderStatus;
    const row = giftGoods(goods);
    const hasParcel =
      formOf(row) === FORM.address && (orderStatus === OrderStatus.sent || orderStatus === OrderStatus.done);
    return {
      orderId: id,
      goodsIndex: goods,
      goodsName: say(row?.goodsname ?? '', language),
      buyNum: count,
      buyTime: at,
      orderStatus,
      strackId: hasParcel ? `DSG${id}` : '',
    };
  });
}

/** Where the goods go, as the form has it; refuses what nobody could deliver to. */
function destinationOf(row: GiftMallRow, address: string, chargePhone: string) {
  if (formOf(row) === FORM.address) {
    if (!isAddress(address)) throw new Refusal('GiftShopExchangeAdress_error2');
    return address;
  }
  if (formOf(row) === FORM.topUp) {
    if (!isElevenDigits(chargePhone)) throw new Refusal('GiftShopExchangeAdress_error3');
    return chargePhone;
  }
  return undefined;
}

/** Nobody keeps the address of a parcel that has left. */
function forgetAddresses(world: World) {
  for (const player of world.accounts.all)
    for (const order of booksOf(player).orders) if (statusOf(order, world.now()) !== OrderStatus.new) delete order.to;
}

export default feature({
  start: (world) => world.every(MINUTE, () => forgetAddresses(world)),
  tables: { 'giftmall.csv': GIFT_MALL_TABLE },
  notices: { marks: { [RedPointID.RP_GIFTMALL]: hasNews } },
  commands: {
    [ClientCmd.GIFTMALL_REQ_JQ_STOREINFO]: ({ player, world }) => {
      const featured = featuredAt(world.now());
      // the banners of the diamond page always stay listed, since only this answer tells who has bought them
      const isListed = (row: GiftMallRow) =>
        row.itemupshelf && (isForDiamonds(row) ? row.rareflag === BANNER : row.rareflag !== FEATURED);
      return {
        goods: GIFT_MALL.filter(isListed).map((row) => takenOf(player, world, row)),
        jhGoods: featured && takenOf(player, world, featured),
        nextRefreshTiem: dayEnds(world.now()),
      };
    },

    [ClientCmd.GIFTMALL_REQ_DIAMOND_STOREINFO]: ({ player, world }) => diamondPage(player, world),

    [ClientCmd.GIFTMALL_REFRESH_DIAMOND_STORE]: ({ player, world, body: { freeRefresh } }) => {
      const books = booksOf(player);
      if (freeRefresh && world.now() < books.freeAt) throw new Refusal('giftShop_notYetFree');
      const tr = freeRefresh ? undefined : player.trade({ [ITEM.diamond]: -DIAMOND_REFRESH_COST });
      if (freeRefresh) books.freeAt = world.now() + DIAMOND_REFRESH_PAUSE;
      drawDiamondGoods(player, world);
      return { ...diamondPage(player, world), tr };
    },

    [ClientCmd.GIFTMALL_BUY_GOODS]: ({ player, world, body }) => {
      const { goodsIndex, num, address, chargePhone, verifyCode } = body;
      const row = giftGoods(goodsIndex);
      if (!row || !isOnSale(player, world, row)) throw new Refusal('giftShop_gone');
      const vip = row.userbuyviplimit;
      if (vip > vipLevelOf(player)) throw new Refusal('GiftShopExchangeAdress_error5', [vip]);
      const taken = takenOf(player, world, row);
      if (num < 1) throw new Refusal('common_serverError');
      if (num > stockLeft(row, taken)) throw new Refusal('giftShop_soldOut');
      if (num > mostAtOnce(row, taken)) throw new Refusal('giftShop_enough');
      const to = destinationOf(row, address, chargePhone);
      const cost = costOf(row, num);
      if (player.count(row.costitemid) < cost) throw new Refusal('common_notEnough');
      if (!isDelivered(row)) checkContactCode(player, world, verifyCode);

      const tr = player.trade({ [row.costitemid]: -cost });
      const store = storeOf(world);
      const books = booksOf(player);
      store.sold[goodsIndex] = taken.boughtNum + num;
      books.bought[goodsIndex] = taken.boughtTimes + num;
      const id = String(++store.orders).padStart(8, '0');
      const order: Order = { id, goods: goodsIndex, count: num, cost, at: world.now(), seen: OrderStatus.new, to };
      order.seen = statusOf(order, world.now());
      books.orders = [order, ...books.orders].filter((one, i) => i < REMEMBERED || !isOver(one, world.now()));
      if (formOf(row) === FORM.delivered) {
        const items = [[row.itemid, row.itemnum * num]] as const;
        sendMail(player, world, { words: 'mail_giftShop', params: [row.goodsname, num], items, from: FROM.event });
      }
      return { isSuc: true, tr };
    },

    [ClientCmd.GIFTMALL_SYNC_BOUGHT_RECORDS]: ({ player, world, language }) => ({
      records: records(player, world, language),
    }),
  },

  requests: {
    /** What it has cost comes back by mail, and the goods go back to the shelf. */
    'giftShop.cancelOrder': ({ player, world, body: { orderId } }) => {
      const books = booksOf(player);
      const order = books.orders.find(({ id }) => id === orderId);
      if (!order || statusOf(order, world.now()) !== OrderStatus.new) throw new Refusal('giftShop_onItsWay');
      order.isCancelled = true;
      order.seen = OrderStatus.cancelled; // his own doing is no news
      const { goods, count, cost } = order;
      storeOf(world).sold[goods]! -= count;
      books.bought[goods]! -= count;
      const row = giftGoods(goods)!;
      const items = [[row.costitemid, cost]] as const;
      sendMail(player, world, { words: 'mail_giftShopBack', params: [row.goodsname], items, from: FROM.event });
      return {};
    },
  },
});
