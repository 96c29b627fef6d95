// What all features of the server are built with, tried with a small one: it hears what players do, stores records, and gives
// rewards.

import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { MINUTE, SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '#server/core/feature';
import type { Player } from '#server/core/player';
import { Refusal } from '#server/core/refusal';
import { Guest, holdTimers, openWorld } from './helpers/gameServer';

const { SKILL_USE, GAMESERVER_QUER_FISHSCORE, TREASURE_UPDATE_NOTIFY, SKILL_STATUS_LIST, OWN_REQUEST } = ClientCmd;
const GOLD = 100001;
const POINTS = 100015;
const HOURS = 3600_000;

const countOf = (player: Player) => player.today('trial', () => ({ skills: 0, taken: false }));

/** A small feature: players use a skill, and can claim a reward for it. */
const trial = feature({
  on: {
    usedSkill: (player) => void countOf(player).skills++,
    spent: () => {
      throw new Error('a listener fails');
    },
  },
  commands: {
    [GAMESERVER_QUER_FISHSCORE]: ({ player }) => {
      const count = countOf(player);
      if (!count.skills || count.taken) throw new Refusal('common_serverError');
      count.taken = true;
      player.give([
        [GOLD, 500],
        [POINTS, 10],
      ]);
      return undefined;
    },
  },
});

test('a task hears what is done, pays once a day, and reaches the balance at the table', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { world, clock } = openWorld({}, [trial]);
  const anna = new Guest(world, 'anna');
  const skill = anna.ask(SKILL_STATUS_LIST, null).items.find(({ hiddenPoses }) => !hiddenPoses)!.id;
  for (let day = 0; day < 2; day++) {
    expect(anna.refused(GAMESERVER_QUER_FISHSCORE, null)).toBeDefined();
    anna.ask(SKILL_USE, { id: skill });
    const before = anna.player.gold;
    anna.ask(GAMESERVER_QUER_FISHSCORE, null);
    expect(anna.heardOf(TREASURE_UPDATE_NOTIFY).at(-1)).toMatchObject({ score: before + 500 });
    expect(anna.refused(GAMESERVER_QUER_FISHSCORE, null)).toBeDefined();
    clock.now += 24 * HOURS;
  }
  // an error in one listener doesn't stop the others
  expect([anna.player.count(POINTS), errors.mock.calls.length]).toEqual([20, 2]);
});

test('records fill in what they did not have, and hand over each day that ends, once', () => {
  const { world, clock } = openWorld();
  world.shared.keep('board', () => ({ scores: [1] }));
  expect(world.shared.keep('board', () => ({ scores: [], prizes: 3 }))).toEqual({ scores: [1], prizes: 3 });
  const ended = vi.fn();
  const today = () => world.shared.today('rank', () => ({ best: 0 }), ended);
  today().best = 7;
  clock.now += 24 * HOURS;
  expect([today().best, today().best, ended.mock.calls.length]).toEqual([0, 0, 1]);
  expect(ended.mock.calls[0]![0]).toEqual({ best: 7 });
});

declare module '#core/proto/messages' {
  interface Requests {
    'trial.double': { asks: { count: number }; gets: { count: number } };
  }
}

test('a feature names its own requests, and nobody else can be called by name', () => {
  const doubling = feature({
    requests: {
      'trial.double': ({ player, body: { count } }) => {
        if (typeof count !== 'number') throw new Refusal('common_serverError');
        return { count: count * 2, tr: player.give([[GOLD, count]]) };
      },
    },
  });
  const { world } = openWorld({}, [doubling]);
  const anna = new Guest(world, 'anna');
  const before = anna.player.gold;
  const { fields, tr } = anna.ask(OWN_REQUEST, { name: 'trial.double', fields: '{"count":21}' });
  expect([JSON.parse(fields), tr?.score]).toEqual([{ count: 42 }, before + 21]);
  for (const [name, asked] of [
    ['trial.double', '{"count":"21"}'],
    ['trial.double', 'null'],
    ['toString', '{}'],
  ] as const)
    expect(anna.refused(OWN_REQUEST, { name, fields: asked })).toBeDefined();
  expect(() => openWorld({}, [doubling, doubling])).toThrow('trial.double');
});

test('two features that answer the same command stop the start', () => {
  expect(() => openWorld({}, [feature({ commands: { [SKILL_USE]: () => undefined } })])).toThrow('SKILL_USE');
});

test('a contest has a door that lists do not name, bullets to fire, and points to win', () => {
  const { world } = openWorld({ luck: 1, robots: true });
  const [anna, ben] = [new Guest(world, 'anna'), new Guest(world, 'ben')];
  const serverId = world.rooms.openContest(9, { bullets: 2, costsGold: false, admits: (one) => one === anna.player });
  const enter = (guest: Guest) => {
    if (!world.rooms.admits(serverId, guest.player)) return undefined;
    guest.session.serverId = serverId;
    return guest.ask(ClientCmd.GAME_SIT_DOWN, {}).gameServerEnterRoomExt;
  };
  expect([enter(ben), enter(anna)]).toMatchObject([undefined, { bulletCount: 2, integral: 0 }]);
  const { gold } = anna.player;
  for (const bulletId of [1, 2])
    expect(anna.ask(ClientCmd.GAMESERVER_FISHFIRE, { bulletId }).bulletCount).toBe(2 - bulletId);
  expect(anna.refused(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: 3 })).toBe('fire_noBullets');
  expect(anna.player.gold).toBe(gold);
});

test('records that began before an update get its new fields at once', () => {
  const { world } = openWorld();
  const player = world.accounts.create('anna', {});
  player.today('paid', () => ({ yuan: 500 }));
  expect(player.today('paid', () => ({ yuan: 0, times: 1 }))).toEqual({ yuan: 500, times: 1 });
});

test('a server on which nothing happens writes nothing', () => {
  holdTimers();
  const save = join(mkdtempSync(join(tmpdir(), 'gunners-')), 'accounts.json');
  const { world } = openWorld({ save });
  world.accounts.create('anna', {});
  vi.advanceTimersByTime(2 * MINUTE); // some records begin with the first minute
  rmSync(save);
  vi.advanceTimersByTime(10 * MINUTE);
  expect(existsSync(save)).toBe(false);
  world.accounts.create('ben', {});
  vi.advanceTimersByTime(SECOND);
  expect(existsSync(save)).toBe(true);
});
