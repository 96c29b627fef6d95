// The chef's bounties: each player has an order of his own, gets its points once, and sees them arrive.

import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { openingOn } from '#core/base/hours';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import type { Caught } from '#server/core/caught';
import { OTHER, OWN, openGame, openServices, playTable } from './helpers/gameScene';
import { Guest, openWorld } from './helpers/gameServer';
import { line } from './helpers/outside';

const { GAME_OFFER_TASK_ACCEPT, GAME_OFFER_TASK_STATUS, GAME_ARENA_TAKE_OFFER_TASK_REWARD, GAME_SING_UP } = ClientCmd;
const HOUR = 3600_000;

afterEach(() => void vi.useRealTimers());

test('a player who brings the fish in time gets the points once, also if he has lost his connection', () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'setTimeout'] });
  const { world, clock } = openWorld();
  clock.now += 4 * HOUR;
  const anna = new Guest(world, 'anna');
  const sit = () => {
    anna.session.serverId = anna.ask(GAME_SING_UP, { matchType: 1 }).serverId;
    anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  };
  const pass = (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      clock.now += 1000;
      vi.advanceTimersByTime(1000);
    }
  };
  const bring = (fishType: number, count: number) => {
    const one = { state: { scoreType: ScoreType.killed, catchFishItem: { fishType } }, loot: [] } as never as Caught;
    for (const feature of world.features) feature.landed?.(anna.seat, anna.table, Array(count).fill(one), world);
  };
  sit();
  pass(30);
  const [order] = anna.heardOf(GAME_OFFER_TASK_ACCEPT);
  expect(order!.offerTaskFishItems).toHaveLength(3);
  const [first, ...others] = order!.offerTaskFishItems;
  bring(first!.fishType, 99);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  sit();
  expect(anna.heardOf(GAME_OFFER_TASK_ACCEPT).at(-1)!.time).toBe(order!.time);
  expect(anna.heardOf(GAME_OFFER_TASK_STATUS).at(-1)!.OfferTaskStatusItem[0]).toMatchObject({
    count: first!.fishCount,
  });
  for (let again = 0; again < 2; again++) for (const { fishType, fishCount } of others) bring(fishType, fishCount);
  const points = order!.awards[0]!.count;
  expect(anna.heardOf(GAME_ARENA_TAKE_OFFER_TASK_REWARD)).toMatchObject([{ integral: points, addIntegral: points }]);
  expect(anna.seat.score!.points).toBe(points);
  pass(60);
  expect(anna.heardOf(GAME_OFFER_TASK_ACCEPT)).toHaveLength(3);
  pass(95);
  for (const { fishType, fishCount } of anna.heardOf(GAME_OFFER_TASK_ACCEPT).at(-1)!.offerTaskFishItems) {
    bring(fishType, fishCount); // the order has ended
  }
  expect(anna.seat.score!.points).toBe(points);
  world.close();
});

test('the chef orders nothing when the contest closes before its time is up', () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'setTimeout'] });
  const { world, clock } = openWorld({ contest: 50 });
  const anna = new Guest(world, 'anna');
  anna.session.serverId = anna.ask(GAME_SING_UP, { matchType: 2 }).serverId;
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  const { endTime } = anna.ask(ClientCmd.QUERY_MATCH_INFO, { type: 2 });
  const closes = openingOn({ startTime: 0, endTime }, clock.now).closes;
  const isOver = () => anna.heardOf(ClientCmd.GAME_ARENA_DJS_RESULT).length > 0;
  while (!isOver()) {
    clock.now += 1000;
    vi.advanceTimersByTime(1000);
  }
  expect(clock.now).toBe(closes); // when the player's clock has run down
  expect(anna.heardOf(GAME_OFFER_TASK_ACCEPT)).toEqual([]);
  world.close();
});

const events = { start: vi.fn(), stop: vi.fn() };
beforeAll(async () => {
  await openServices();
  bus.on(ConstantVals.START_CHEF_TASK, events.start);
  bus.on(ConstantVals.STOP_CHEF_TASK, events.stop);
});
beforeEach(() => {
  for (const event of Object.values(events)) event.mockClear();
});
const find = (name: string) => stage.scene!.findBelow('task')!.findBelow(name)!;
const accept = (seconds: number) =>
  line().tell(GAME_OFFER_TASK_ACCEPT, {
    offerTaskFishItems: [{ fishType: 12, fishCount: 3 }],
    awards: [{ id: 0, count: 40 }],
    time: PlayerData.getServerTime() + seconds * 1000,
  });
const reward = (chairId: number) =>
  line().tell(GAME_ARENA_TAKE_OFFER_TASK_REWARD, { chairId, integral: 90, addIntegral: 40 });

test('the panel comes down, others do not end the order, and the own points land', async () => {
  await openGame(9);
  const above = find('panel').y;
  accept(40);
  await playTable(4);
  expect(find('panel').y).toBeLessThan(above - 100);
  line().tell(GAME_OFFER_TASK_STATUS, { OfferTaskStatusItem: [{ fishType: 12, count: 5, totalVal: 3 }] });
  await playTable(0.5);
  expect((find('prey0').findBelow('count') as Label).text).toBe('3/3');
  reward(OTHER);
  await playTable(0.5);
  expect([events.start.mock.calls.length, events.stop.mock.calls.length]).toEqual([1, 0]);
  reward(OWN);
  await playTable(1);
  expect([events.stop.mock.calls.length, heldBack.amount(OWN, 'integralAdd')]).toEqual([1, 40]);
  await playTable(6);
  expect([find('panel').y, heldBack.amount(OWN, 'integralAdd')]).toEqual([above, 0]);
});

test('an order ends with its time', async () => {
  await openGame(9);
  accept(-5);
  await playTable(1);
  expect(events.stop).toHaveBeenCalledTimes(1);
});
