// The machine's clock can be set back, and the machine can sleep. Players at a table must not feel either.
import { expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill, StateIdEnum } from '#core/proto/enums';
import { neverBack } from '#server/core/clock';
import { Records } from '#server/core/records';
import { worldBosses } from '#server/sea/worldBoss';
import { Guest, holdTimers, openWorld } from '../helpers/gameServer';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const DAY = 24 * 60 * MINUTE;

test('a clock that is set back stops neither cannons nor skills, and gives no day twice', () => {
  const { world, clock } = openWorld({ luck: 0, balances: { [ITEM.gold]: 1e6, [ITEM.lock]: 9 } });
  clock.now = Date.UTC(2026, 11, 23, 16); // midnight where the players are
  const anna = new Guest(world, 'anna');
  /** What a shot costs. */
  const shoot = () => {
    const { gold } = anna.player;
    anna.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: 1 });
    return gold - anna.player.gold;
  };
  const lock = () => anna.ask(ClientCmd.SKILL_USE, { id: Skill.lock }).status;
  const gift = () => anna.refused(ClientCmd.CHARGE_DAYGIFT_FREEAWARD_GET, null);
  const before = [shoot(), lock(), gift()];
  clock.now -= 10 * MINUTE;
  expect([shoot(), gift()]).toEqual([before[0], 'dailyGift_early']);
  clock.now += MINUTE;
  expect([shoot(), lock()]).toEqual(before.slice(0, 2));
  expect(before[0]).toBeGreaterThan(0);
});

test('a machine that has slept for a night finds one world boss, not all that it has missed', () => {
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna', 2);
  const boss = worldBosses(world).find(({ room }) => room === anna.table.roomType)!;
  const warnings = () => anna.heardOf(ClientCmd.BOSSFISH_OUT_PREWARN).filter(({ warnType }) => warnType === 1).length;
  const run = (time: number) => {
    for (let passed = 0; passed < time; passed += SECOND / 2) {
      clock.now += SECOND / 2;
      boss.tick();
    }
  };
  clock.now += 8 * 60 * MINUTE;
  run(MINUTE);
  expect(warnings()).toBeLessThanOrEqual(1);
  run(20 * MINUTE);
  expect(warnings()).toBe(1);
});

test('who plays past midnight, or has no line just then, is asked to take his card’s award all the same', () => {
  holdTimers();
  const { world, clock } = openWorld();
  const anna = new Guest(world, 'anna');
  world.pages.standInStore!(new URLSearchParams({ product: 'LB_02' }), world, anna.player, 'zh');
  anna.player.saved.payPointSum = 1000; // VIP 5: his level brings crystals every day
  const takes = () => anna.ask(ClientCmd.SPECIAL_ITEM_HANDLE, { itemId: ITEM.nobleCard, type: 7 }).result;
  const isAsked = () => {
    const told = anna.heardOf(ClientCmd.SYNC_USERSTATES_CHANGE);
    anna.heard.length = 0;
    return told.some(({ state }) => state?.stateId === StateIdEnum.State_MonthCardAward && state.showFlag);
  };
  anna.comeIn();
  expect([takes(), takes()]).toEqual([true, false]);
  isAsked();
  anna.comeIn();
  vi.advanceTimersByTime(SECOND);
  expect(isAsked()).toBe(false);
  clock.now += DAY;
  vi.advanceTimersByTime(SECOND);
  expect([isAsked(), takes()]).toEqual([true, true]);

  world.sessions.delete(anna.player.id);
  clock.now += DAY;
  vi.advanceTimersByTime(SECOND);
  world.sessions.set(anna.player.id, anna.session);
  anna.comeIn();
  expect([isAsked(), takes()]).toEqual([true, true]);
});

test('a server that was ahead of its clock agrees with it again some days later, and never stands still', () => {
  const clock = { now: 0 };
  const now = neverBack(() => clock.now);
  clock.now = 60 * MINUTE;
  now();
  clock.now = 0;
  let last = now();
  for (let passed = 0; passed < 5 * DAY; passed += MINUTE) {
    clock.now += MINUTE;
    const time = now();
    expect(time - last).toBeGreaterThan(0.9 * MINUTE);
    last = time;
  }
  expect(last).toBe(clock.now);
});

test('a day that began too early is not given twice, and one that a wrong clock has made up closes none before it', () => {
  let now = 20 * DAY;
  const records = new Records({}, () => now);
  const ended = vi.fn();
  const today = () => records.today('rank', () => ({ best: 0 }), ended);
  today().best = 7;
  now -= DAY; // it was started with the time of yesterday
  expect([today().best, ended.mock.calls]).toEqual([7, []]);
  now += 30 * DAY;
  today().best = 8;
  now -= 29 * DAY;
  expect(today().best).toBe(0);
  today().best = 9;
  now += DAY;
  expect([today().best, ended.mock.lastCall![0]]).toEqual([0, { best: 9 }]);
});
