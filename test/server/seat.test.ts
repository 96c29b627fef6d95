// If a player loses his connection, his seat is kept for a minute.

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { Guest, openWorld } from '../helpers/gameServer';

const { GAME_SIT_DOWN, GAME_LEAVE_ROOM_OTHER, GAME_SIT_INFO_SELECT, SKILL_USE } = ClientCmd;

/** The status with which the server refuses a skill that still runs. */
const STILL_RUNS = 4;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function openTable() {
  const { world, clock } = openWorld({ balances: { [ITEM.gold]: 1e6, [ITEM.freeze]: 9 }, cannon: 1000 });
  const [anna, ben] = [new Guest(world, 'anna', 2), new Guest(world, 'ben', 2)];
  const { seat, table } = anna;
  const cut = () => {
    for (const one of world.features) one.goodbye?.(anna.session, world);
  };
  const pass = (seconds: number) => {
    clock.now += seconds * 1000;
    vi.advanceTimersByTime(seconds * 1000);
  };
  const hasGone = () => ben.heardOf(GAME_LEAVE_ROOM_OTHER).length;
  return { world, anna, ben, seat, table, cut, pass, hasGone };
}

test('a player whose connection was lost goes on in his seat, also at a full table, and after a second loss', () => {
  const { world, anna, seat, table, cut, pass, hasGone } = openTable();
  anna.ask(SKILL_USE, { id: Skill.freeze });
  for (const name of ['cleo', 'dan', 'eve']) new Guest(world, name, 2);
  expect(table.free).toBe(0);
  for (const seconds of [1, 50, 50]) {
    cut();
    pass(seconds);
    const { serverId, id: tableId } = table;
    expect(anna.ask(GAME_SIT_INFO_SELECT, { serverId, tableId })).toMatchObject({ tableId });
    anna.ask(GAME_SIT_DOWN, { tableId });
    expect(anna.seat).toBe(seat);
    if (seconds === 1) expect(anna.ask(SKILL_USE, { id: Skill.freeze }).status).toBe(STILL_RUNS);
  }
  expect(hasGone()).toBe(0);
});

test('a player gets his seat back however much gold he has now, and through any server of the room', () => {
  const { world, anna, seat, cut } = openTable();
  Object.assign(anna.session, { admit: () => {}, dismiss: () => {} });
  const token = world.accounts.admit(anna.player, 'her device');
  const logIn = (serverId: number) => anna.refused(ClientCmd.GAME_LOGIN_GAME_SERVER, { serverId, token });
  const isTold = () => {
    anna.comeIn();
    return anna.heardOf(ClientCmd.GAME_ROOM_INFO).at(-1)!.seatWaitsIn;
  };
  for (const gold of [100, 1e8]) {
    anna.player.saved.items[ITEM.gold] = gold;
    expect(isTold()).toBe(0);
    cut();
    expect([isTold(), logIn(301), logIn(202)]).toEqual([2, gold < 1e6 ? 'enterRoom_error8' : undefined, undefined]);
    anna.ask(GAME_SIT_DOWN, {});
    expect([anna.seat, anna.session.serverId]).toEqual([seat, 201]);
  }
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(logIn(202)).toBe('enterRoom_error5');
});

test('a player loses his seat if he stays away too long, or sits down elsewhere', () => {
  const { world, anna, ben, seat, table, cut, pass, hasGone } = openTable();
  cut();
  pass(59);
  expect([hasGone(), table.chairs[0]]).toEqual([0, seat]);
  anna.comeIn(); // to the hall, which offers him the way back
  const isOffered = () => anna.heardOf(ClientCmd.GAME_ROOM_INFO).at(-1)!.seatWaitsIn;
  expect(isOffered()).toBe(2);
  pass(1);
  expect([hasGone(), table.chairs[0], isOffered()]).toEqual([1, undefined, 0]);

  anna.ask(GAME_SIT_DOWN, {});
  cut();
  anna.session.serverId = 301;
  anna.ask(GAME_SIT_DOWN, {});
  expect([hasGone(), anna.table.roomType]).toEqual([2, 3]);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  ben.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(world.rooms.tables).toEqual([]);
});
