// The rules of the server for purchases: players get exactly what was offered, once.
import { expect, onTestFinished, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType } from '#core/proto/enums';
import { standingOf } from '#server/core/standing';
import { Guest, openWorld } from '../helpers/gameServer';

const {
  CHARGE_CANNON_DIRECTUP,
  GAMESERVER_FISHFIRE,
  HALL_MALL,
  HALL_MALL_PAY_SUCCESS,
  SPECIAL_ITEM_HANDLE,
  USER_PROFILE_DISPLAY,
} = ClientCmd;
const HOUR = 3600_000;
const DAY = 24 * HOUR;

function visit() {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna', 2);
  const buy = (product: string, more: Record<string, string> = {}) =>
    (
      world.pages.standInStore!(new URLSearchParams({ product, ...more }), world, anna.player, 'en') as {
        message: string;
      }
    ).message;
  const credits = () => anna.heardOf(HALL_MALL_PAY_SUCCESS);
  return { world, clock, anna, buy, credits };
}

test('goods of the mall bring what their cell says, the first time and later', () => {
  const { clock, anna, buy, credits } = visit();
  anna.player.saved.payPointSum = 600; // VIP 4: a tenth more gold
  const shown = () => anna.ask(HALL_MALL, null).item.find(({ id }) => id === 'JB_02')!;
  for (const promise of ['double', 'with a bonus']) {
    const { first, get, present, isBuy } = shown();
    const [count, bonus] = [get[0]!.count, present[0]!.count];
    expect([first, isBuy]).toEqual(promise === 'double' ? [1, 0] : [0, 1]);
    buy('JB_02');
    expect(credits().at(-1)!.showItem!.score).toBe(count * (first ? 2 : 1) + bonus);
  }
  expect(credits().map(({ showItem }) => showItem!.score)).toEqual([630_000, 345_000]);
  for (let i = 0; i < 2; i++) buy('JB_04');
  expect(standingOf(anna.player).frameUntil - clock.now).toBe(48 * HOUR);
});

test('an order that comes twice is one order', () => {
  const { anna, buy, credits } = visit();
  const order = '00112233445566aa';
  expect([buy('ZS_01', { order }), buy('ZS_01', { order })]).toEqual(['', '']);
  expect([credits().length, anna.player.saved.payAmountSum]).toEqual([1, 6]);
});

test('a late purchase is paid once, counts for the limit of the day at once, and waits for a player who is away', () => {
  const { world, clock, anna, buy, credits } = visit();
  const { player } = anna;
  standingOf(player).dailyLimit = 40;
  const before = player.gold;
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  expect(buy('JB_02', { payment: 'late' })).toContain('arrive');
  expect([player.gold, buy('JB_02')]).toEqual([before, expect.stringContaining('limit')]);
  clock.now += 60_000;
  anna.comeIn();
  vi.advanceTimersByTime(8000);
  expect(credits()).toHaveLength(1);
  expect(player.gold - before).toBe(600_000);
  world.close();
});

test('a purchase that is on its way when the server restarts arrives once', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { world, clock, anna, buy, credits } = visit();
  const pass = (ms: number) => {
    clock.now += ms;
    vi.advanceTimersByTime(ms);
  };
  buy('JB_02', { payment: 'late' });
  world.close(); // this also ends its timers
  anna.comeIn();
  pass(6000);
  expect(credits()).toEqual([]);
  pass(7000);
  pass(60_000);
  expect(credits()).toHaveLength(1);
  world.close();
});

test('one pack for the first charge, whatever else was bought, and the lucky star only while it shines', () => {
  const { world, clock, anna, buy, credits } = visit();
  const isOver = () => anna.ask(USER_PROFILE_DISPLAY, null).IsFirstRecharge;
  const mayPay = (product: string) =>
    world.pages.canpay!(new URLSearchParams({ product, paymoney: '6' }), world, anna.player, 'en');
  buy('ZS_01');
  expect([isOver(), mayPay('SC_01')]).toEqual([false, { code: 1 }]);
  expect([buy('SC_01'), buy('SC_02'), buy('SC_01')]).toEqual(['', expect.stringContaining('over'), expect.any(String)]);
  expect([isOver(), mayPay('SC_01')]).toEqual([true, { code: 0, msg: expect.stringContaining('over') }]);
  clock.now += 4 * DAY;
  expect(buy('LB_03')).toContain('over');
  expect(credits()).toHaveLength(2);
  const newcomer = visit();
  expect([newcomer.buy('LB_03'), newcomer.buy('LB_03')]).toEqual(['', expect.stringContaining('over')]);
});

test('a bought cannon is seen by the whole table; who has it already gets gems and is told so', () => {
  const { world, anna, buy, credits } = visit();
  const ben = new Guest(world, 'ben', 2);
  buy('ZP_01');
  buy('ZP_01');
  expect(ben.heardOf(CHARGE_CANNON_DIRECTUP)).toMatchObject([{ userid: anna.player.id, cannon: 500, directUp: true }]);
  expect(credits()).toMatchObject([
    { unlockedCannon: 500, cannonTransItems: [] },
    { unlockedCannon: 500, cannonTransItems: [{ id: ITEM.diamond, count: 200 }] },
  ]);
});

test('the monthly card brings thirty awards on thirty days', () => {
  const { clock, anna, buy } = visit();
  const days = () => anna.ask(USER_PROFILE_DISPLAY, null).timeOfNoble;
  const claim = () => anna.ask(SPECIAL_ITEM_HANDLE, { itemId: ITEM.nobleCard, type: 7 });
  buy('LB_02');
  anna.player.saved.unlockedCannon = 1000;
  anna.player.today('autoFire', () => ({ left: 0 })).left = 0; // no trial: the card alone lets him fire by itself
  expect(anna.refused(GAMESERVER_FISHFIRE, { bulletId: 1, bulletType: BulletType.auto })).toBeUndefined();
  expect([days(), claim().result, claim().result]).toEqual([29, true, false]); // as the game has said at once
  let awards = 1;
  for (let day = 1; day < 40; day++) {
    clock.now += DAY;
    if (claim().result) awards++;
  }
  expect([awards, days()]).toEqual([30, 0]);
  for (let i = 0; i < 2; i++) buy('LB_02');
  expect(days()).toBe(59);
  clock.now += 59 * DAY; // the last day
  expect(days()).toBe(1);
  buy('LB_02');
  expect(days()).toBe(31);
});

test('the noble wheel: as many spins as the level allows, each for its price, and the prize of its field', () => {
  const { anna } = visit();
  const { player } = anna;
  const { VIP_LUCKY_WHEEL_SHOW: SHOW, VIP_LUCKY_WHEEL_RECV: SPIN } = ClientCmd;
  player.trade({ [ITEM.gold]: 150_000 - player.gold });
  expect(anna.refused(SPIN, null)).toBe('vipWheel_needVip');
  player.saved.payPointSum = 600; // VIP 4: two spins
  const { awards, lotteryCount, runOnceCost } = anna.ask(SHOW, null);
  expect([awards.length, lotteryCount, runOnceCost]).toMatchObject([10, 2, { id: ITEM.gold, count: -100_000 }]);
  const before = { ...player.saved.items };
  const { awardsID, remainCount } = anna.ask(SPIN, null);
  const { id, count } = awards[awardsID - 1]!;
  before[ITEM.gold]! -= 100_000;
  expect([remainCount, player.count(id)]).toEqual([1, (before[id] ?? 0) + count]);
  player.trade({ [ITEM.gold]: -player.gold });
  expect([anna.refused(SPIN, null), anna.ask(SHOW, null).lotteryCount]).toEqual(['common_goldNotEnough', 1]);
  player.trade({ [ITEM.gold]: 100_000 });
  anna.ask(SPIN, null);
  expect(anna.refused(SPIN, null)).toBe('vipturntable_notime');
});
