// The exchange shop: every order is paid once, fits its limits, and can be followed and cancelled.
import { expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { isAddress } from '#features/exchange/giftShop/giftRows';
import { PROVINCES } from '#features/exchange/giftShop/provinces';
import { boxOf } from '#server/core/mailBox';
import { standingOf } from '#server/core/standing';
import { GIFT_MALL } from '#server/features/exchange/giftMall';
import { ITEMS, itemRow } from '#server/tables/items';
import { Guest, holdTimers, openWorld } from './helpers/gameServer';
import { readCodes } from './helpers/sentCodes';

const { GIFTMALL_BUY_GOODS: BUY, GIFTMALL_SYNC_BOUGHT_RECORDS: ORDERS } = ClientCmd;
const { GIFTMALL_REQ_JQ_STOREINFO: TICKETS, GIFTMALL_REQ_DIAMOND_STOREINFO: DIAMONDS } = ClientCmd;
const { GIFTMALL_REFRESH_DIAMOND_STORE: REFRESH, SEND_PHONE_CODE, OWN_REQUEST } = ClientCmd;
/** How a request by name is sent. */
const cancelling = (orderId: string) => ({ name: 'giftShop.cancelOrder', fields: JSON.stringify({ orderId }) });

// goods
const GOLD = 1001;
const TOP_UP = 1102;
const TOP_UP_VIP = 1103;
const HOUSEHOLD = 1104;
const ADDRESS = '张三/13800000000/浙江/杭州西湖路1号';
const MINUTE = 60_000;

function arrive(tickets = 10_000) {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  anna.player.saved.items[ITEM.ticket] = tickets;
  const owns = () => anna.player.count(ITEM.ticket);
  standingOf(anna.player).email = 'a@b.c';
  const sent = readCodes();
  /** Gets a code, which each order of real goods needs. */
  const code = () => {
    clock.now += MINUTE;
    anna.ask(SEND_PHONE_CODE, { phoneNumber: 'a@b.c' });
    return sent('a@b.c');
  };
  return { anna, world, clock, owns, code, orders: () => anna.ask(ORDERS, null).records };
}

test('tickets buy things of the game, which come by mail', () => {
  const { anna, owns, orders } = arrive();
  expect(anna.ask(BUY, { goodsIndex: GOLD, num: 3 }).isSuc).toBe(true);
  const [letter] = boxOf(anna.player).mails;
  expect([owns(), letter!.items]).toEqual([10_000 - 150, [[ITEM.gold, 150_000]]]);
  expect(orders()).toMatchObject([{ goodsIndex: GOLD, buyNum: 3, orderStatus: 2 }]);
});

test.each([
  ['a parcel without an address', { goodsIndex: HOUSEHOLD, num: 1 }, 'GiftShopExchangeAdress_error2'],
  ['two parcels at once', { goodsIndex: HOUSEHOLD, num: 2, address: ADDRESS }, 'giftShop_enough'],
  [
    'a phone number of letters',
    { goodsIndex: TOP_UP, num: 1, chargePhone: '1380000000a' },
    'GiftShopExchangeAdress_error3',
  ],
  [
    'what needs a VIP level',
    { goodsIndex: TOP_UP_VIP, num: 1, chargePhone: '13800000000' },
    'GiftShopExchangeAdress_error5',
  ],
  ['less than none', { goodsIndex: GOLD, num: -1 }, 'common_serverError'],
  ['what there is not', { goodsIndex: 7, num: 1 }, 'giftShop_gone'],
])('%s is refused, and nothing is paid', (_, order, words) => {
  const { anna, owns, orders } = arrive();
  expect([anna.refused(BUY, order), owns(), orders()]).toEqual([words, 10_000, []]);
});

test('a parcel can be cancelled until it leaves; then its way can be followed, and nobody keeps the address', () => {
  holdTimers();
  const { anna, clock, owns, orders, code } = arrive();
  const order = { goodsIndex: HOUSEHOLD, num: 1, address: ADDRESS };
  anna.ask(BUY, { ...order, verifyCode: code() });
  expect([owns(), anna.refused(BUY, order)]).toEqual([8000, 'giftShop_enough']);
  const first = orders()[0]!.orderId;
  anna.ask(OWN_REQUEST, cancelling(first));
  expect(orders()[0]!.orderStatus).toBe(4);
  expect(anna.refused(OWN_REQUEST, cancelling(first))).toBe('giftShop_onItsWay');
  const [letter] = boxOf(anna.player).mails;
  expect(letter!.items).toEqual([[ITEM.ticket, 2000]]);

  anna.ask(BUY, { ...order, verifyCode: code() }); // the limit is one, but the first order was cancelled
  expect(JSON.stringify(anna.player.saved.features)).toContain('13800000000');
  clock.now += 6 * MINUTE;
  vi.advanceTimersByTime(MINUTE);
  expect(JSON.stringify(anna.player.saved.features)).not.toContain('13800000000'); // whether or not he looks
  const [sent] = orders();
  expect([sent!.orderStatus, sent!.strackId.length > 0]).toEqual([2, true]);
  expect(anna.refused(OWN_REQUEST, cancelling(sent!.orderId))).toBe('giftShop_onItsWay');
});

test('a parcel stays in the list until it has arrived, however much is exchanged meanwhile', () => {
  const { anna, clock, orders, code } = arrive();
  anna.ask(BUY, { goodsIndex: HOUSEHOLD, num: 1, address: ADDRESS, verifyCode: code() });
  const { orderId } = orders()[0]!;
  const buyMore = () => {
    for (let i = 0; i < 51; i++) anna.ask(BUY, { goodsIndex: GOLD, num: 1 });
    return orders().find((order) => order.orderId === orderId);
  };
  expect(buyMore()).toBeDefined();
  clock.now += 6 * MINUTE;
  expect(buyMore()!.strackId).toContain(orderId);
  clock.now += 3 * 24 * 60 * MINUTE;
  expect([buyMore(), orders().length]).toEqual([undefined, 50]);
});

test('all players buy from the same stock', () => {
  const { anna, world } = arrive();
  const left = GIFT_MALL.find(({ goodsIndex }) => goodsIndex === HOUSEHOLD)!.stocklimit;
  Object.assign(
    world.shared.keep('giftShop', () => ({ sold: {} })),
    { sold: { [HOUSEHOLD]: left } },
  );
  expect(anna.refused(BUY, { goodsIndex: HOUSEHOLD, num: 1, address: ADDRESS })).toBe('giftShop_soldOut');
  expect(anna.ask(TICKETS, null).goods.find(({ goodsIndex }) => goodsIndex === HOUSEHOLD)!.boughtNum).toBe(left);
});

test('the diamond page is drawn anew for nothing every few hours, or for diamonds', () => {
  const { anna, clock } = arrive();
  anna.player.saved.items[ITEM.diamond] = 30;
  const shown = anna.ask(DIAMONDS, null).goods;
  expect([shown.length, anna.ask(DIAMONDS, null).goods]).toEqual([8, shown]);
  anna.ask(REFRESH, { freeRefresh: true });
  expect(anna.refused(REFRESH, { freeRefresh: true })).toBe('giftShop_notYetFree');
  anna.ask(REFRESH, { freeRefresh: false });
  expect([anna.player.diamond, anna.refused(REFRESH, { freeRefresh: false })]).toEqual([10, 'common_diamondNotEnough']);
  clock.now += 4 * 60 * MINUTE;
  expect(anna.refused(REFRESH, { freeRefresh: true })).toBeUndefined();
});

test('an order of real goods needs a bound account and a code sent there, which holds once', () => {
  const { anna, code } = arrive();
  const order = { goodsIndex: TOP_UP, num: 1, chargePhone: '13800000000' };
  expect(anna.refused(BUY, order)).toBe('account_codeWrong');
  const verifyCode = code();
  expect(anna.refused(SEND_PHONE_CODE, { phoneNumber: 'a@b.c' })).toBe('account_codeSent');
  expect(anna.refused(BUY, { ...order, verifyCode })).toBeUndefined();
  expect(anna.refused(BUY, { ...order, verifyCode })).toBe('account_codeWrong');
  standingOf(anna.player).email = '';
  expect(anna.refused(BUY, order)).toBe('GiftShopLayer_bindEmail');
});

test('an address has all its parts and no more, and every province has its cities', () => {
  expect([ADDRESS, `${ADDRESS}/x`, '/13800000000/浙江/杭州', '张三/1380000/浙江/杭州', ''].map(isAddress)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
  const places = PROVINCES.flatMap((province) => [province, ...province.cities]);
  expect([PROVINCES.length, places.filter(({ zh, latin }) => !zh || !latin)]).toEqual([31, []]);
});

test('phone credit takes a card before tickets, and the records show no whole number', () => {
  const { anna, owns } = arrive(300);
  const buy = (phone: string) => anna.refused(ClientCmd.EXCHANGE_MALL, { itemId: 1001, phone });
  anna.player.saved.items[100044] = 1;
  expect([buy('138x0000000'), buy('13800001234'), owns()]).toEqual(['phone_number_length_error', undefined, 300]);
  expect([buy('13800001234'), owns(), buy('13800001234')]).toEqual([undefined, 0, 'common_notEnough']);
  const { records } = anna.ask(ClientCmd.EXCHANGE_MALL_RECORD, null);
  expect(records.map(({ phone, consumableItem }) => [phone, consumableItem!.id])).toEqual([
    ['1234', ITEM.ticket],
    ['1234', 100044],
  ]);
});

test('all goods and their prices are items, and whatever the bag sends to the shop is sold there', () => {
  expect(GIFT_MALL.filter(({ itemid, costitemid }) => !itemRow(itemid) || !itemRow(costitemid))).toEqual([]);
  const sold = GIFT_MALL.map(({ goodsIndex }) => goodsIndex);
  expect(new Set(sold).size).toBe(sold.length);
  expect(ITEMS.filter(({ goodsIndex }) => goodsIndex && !sold.includes(goodsIndex))).toEqual([]);
});
