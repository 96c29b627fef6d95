// The rules of the server for the relief, which is free gold for players who can't pay a shot any more.
import { expect, test } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { savingsOf } from '#server/core/savings';
import { Guest, openWorld } from '../helpers/gameServer';

const { RELIEFFUND_HAPPEN, SYNC_RELIEFFUND_INFO, REQ_GET_RELIEFFUND, RET_GET_RELIEFFUND } = ClientCmd;
const MINUTE = 60_000;

function arrive() {
  const { world, clock } = openWorld({ balances: { [ITEM.gold]: 3000 } });
  const anna = new Guest(world, 'anna');
  return { clock, player: anna.player, ask: anna.ask.bind(anna), told: anna.heardOf.bind(anna) };
}

test('a relief that somebody waits for at midnight is still his', () => {
  const { player, clock, ask } = arrive();
  clock.now = Date.UTC(2026, 11, 23, 15, 59, 59); // a second before the day ends in China
  player.trade({ [ITEM.gold]: -player.gold });
  ask(RELIEFFUND_HAPPEN, {});
  clock.now += 60 * MINUTE;
  ask(REQ_GET_RELIEFFUND, null);
  expect(player.gold).toBeGreaterThan(0);
});

test('relief comes to the broke alone, after its time, three times a day', () => {
  const { player, clock, ask, told } = arrive();
  const goldAtFirst = player.gold;
  const state = () => told(SYNC_RELIEFFUND_INFO).at(-1)!;
  ask(RELIEFFUND_HAPPEN, {});
  ask(REQ_GET_RELIEFFUND, null);
  expect(player.gold).toBe(goldAtFirst);

  for (const daytimes of [1, 2, 3]) {
    player.trade({ [ITEM.gold]: -player.gold });
    ask(RELIEFFUND_HAPPEN, {});
    expect(state()).toMatchObject({ uid: player.id, state: 1, begintime: clock.now, daytimes });
    ask(REQ_GET_RELIEFFUND, null);
    expect(player.gold).toBe(0);
    clock.now = state().endtime;
    ask(REQ_GET_RELIEFFUND, null);
    ask(REQ_GET_RELIEFFUND, null);
    expect(player.gold).toBe(10_000);
    expect(told(RET_GET_RELIEFFUND)).toHaveLength(daytimes);
  }
  player.trade({ [ITEM.gold]: -player.gold });
  ask(RELIEFFUND_HAPPEN, {});
  expect(state()).toMatchObject({ state: 2, daytimes: 3 });
  clock.now += 24 * 60 * MINUTE;
  ask(RELIEFFUND_HAPPEN, {});
  expect(state()).toMatchObject({ state: 1, daytimes: 1 });
});

test('the great sums fill up what a noble has; who has locked his gold away gets what everybody gets', () => {
  const { world, clock } = openWorld({ vip: 9, balances: { [ITEM.gold]: 0 } });
  const reliefWith = (saved: number) => {
    const anna = new Guest(world, `anna${saved}`);
    savingsOf(anna.player).items[ITEM.gold] = saved;
    anna.ask(RELIEFFUND_HAPPEN, {});
    clock.now += MINUTE;
    anna.ask(REQ_GET_RELIEFFUND, null);
    return anna.player.gold;
  };
  expect([0, 500_000, 9e6].map(reliefWith)).toEqual([2_000_000, 1_500_000, 10_000]);
});
