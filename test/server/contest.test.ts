// The rules of the server for contests: nobody plays twice for one fee, and each prize is paid once.

import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { BIG_AWARD } from '#features/arena/contestKinds';
import type { Player } from '#server/core/player';
import type { World } from '#server/core/world';
import { seaOf } from '#server/sea/sea';
import { CANNONS } from '#server/tables/cannons';
import { Guest, openWorld } from '../helpers/gameServer';

const { GAME_SING_UP, QUERY_MATCH_INFO, GAME_SIT_DOWN, GAMESERVER_FISHFIRE, GAME_ARENA_RESULT } = ClientCmd;
const { GAME_ARENA_INTEGRAL_AWARD, GAME_ARENA_TAKE_INTEGRAL_AWARD } = ClientCmd;
const { GAME_ARENA_DJS_RESULT, GAME_ARENA_SELF_RANK_REWARD, GAME_ARENA_TAKE_RANK_REWARD } = ClientCmd;
const DIAMOND = 100002;
const HOUR = 3600_000;
const DAY = 24 * HOUR;

let close = () => {};
afterEach(() => close());

/** Opens the contests at noon in China, with these players. */
function openContest(names: readonly string[], options = {}) {
  const { world, clock } = openWorld({ balances: { 100001: 1e7, [DIAMOND]: 500 }, ...options });
  close = () => world.close();
  clock.now += 4 * HOUR;
  return { world, clock, guests: names.map((name) => new Guest(world, name)) };
}

function enter(guest: Guest, matchType = 2) {
  guest.session.serverId = guest.ask(GAME_SING_UP, { matchType }).serverId;
  return guest.ask(GAME_SIT_DOWN, {}).gameServerEnterRoomExt;
}

const page = (guest: Guest) => guest.ask(QUERY_MATCH_INFO, { type: 2 });

/** Plays a match to its end, with so many points. */
function finish(guest: Guest, points: number) {
  Object.assign(guest.seat.score!, { bullets: 0, points });
  guest.ask(GAME_ARENA_RESULT, null);
}

/** Fires a shot and hits a fish; `meanwhile` runs in between. */
function shoot(guest: Guest, world: World, bulletId: number, meanwhile = () => {}) {
  guest.ask(GAMESERVER_FISHFIRE, { bulletId });
  meanwhile();
  const isPlain = ({ shield, fishType }: { shield?: number; fishType: number }) => !shield && fishType < 24;
  const { mainId, subId, fishType } = seaOf(guest.table, world).swimmers.find(isPlain)!;
  const catchFishItems = [{ mainId, subId, fishType }];
  return guest.ask(ClientCmd.GAMESERVER_CATCH_FISH, { bulletId, chairId: guest.seat.chairId, catchFishItems });
}

test('a match is paid once, and goes on after whatever has cut it off', () => {
  const { clock, guests } = openContest(['anna']);
  const anna = guests[0]!;
  expect(enter(anna)).toMatchObject({ bulletCount: 1200, integral: 0 });
  for (const bulletId of [1, 2]) anna.ask(GAMESERVER_FISHFIRE, { bulletId });
  anna.ask(GAME_ARENA_RESULT, null); // refused, since there are bullets left
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(page(anna).type).toBe(2);
  expect(enter(anna)).toMatchObject({ bulletCount: 1198 });
  expect(anna.heardOf(GAME_ARENA_DJS_RESULT)).toEqual([]);
  finish(anna, 700);
  const [result] = anna.heardOf(GAME_ARENA_DJS_RESULT);
  expect(result).toMatchObject({ type: 2, arenaResultInfo: { nowIntegral: 700, myRankItem: { minRank: 1 } } });

  expect(page(anna)).toMatchObject({ type: 3, rank: 1, award: [{ id: DIAMOND, count: 20 }] });
  const before = anna.player.diamond;
  enter(anna);
  enter(anna);
  expect(anna.player.diamond).toBe(before - 20);
  anna.player.trade({ [DIAMOND]: -anna.player.diamond });
  finish(anna, 1);
  expect(anna.refused(GAME_SING_UP, { matchType: 2 })).toBe('common_diamondNotEnough');
  anna.player.trade({ [DIAMOND]: 50 });
  clock.now += 11 * HOUR - 60_000; // it closes in a minute
  expect(anna.refused(GAME_SING_UP, { matchType: 2 })).toBe('arena_closed');
  expect(anna.player.diamond).toBe(50);
  expect(anna.refused(GAME_SING_UP, { matchType: 7 })).toBe('common_serverError');

  enter(anna, 1);
  anna.ask(ClientCmd.SKILL_USE, { id: Skill.crazy });
  enter(anna, 1);
  expect(anna.heardOf(GAME_ARENA_INTEGRAL_AWARD).slice(-2)).toMatchObject([{ freeCount: 2 }, { freeCount: 1 }]);
});

test('a player who lost his connection after the last bullet reads what the next match costs before he pays it', () => {
  const { world, guests } = openContest(['anna']);
  const anna = guests[0]!;
  enter(anna);
  Object.assign(anna.seat.score!, { bullets: 0, points: 700 });
  for (const one of world.features) one.goodbye?.(anna.session, world);
  anna.comeIn();
  expect(page(anna)).toMatchObject({ type: 3, award: [{ id: DIAMOND, count: 20 }], integral: 700, rank: 1 });
});

test('a match that a lost connection has cut off waits longer than its seat, and stays on offer until the contest closes', () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { world, clock, guests } = openContest(['anna']);
  const anna = guests[0]!;
  const loseLine = () => {
    for (const one of world.features) one.goodbye?.(anna.session, world);
    anna.comeIn();
  };
  const isOffered = () => anna.heardOf(ClientCmd.GAME_ROOM_INFO).at(-1)!.seatWaitsIn;
  enter(anna);
  loseLine();
  vi.advanceTimersByTime(60_000);
  expect(world.rooms.tables).toEqual([]);
  expect(isOffered()).toBe(10);
  expect(enter(anna)).toMatchObject({ bulletCount: 1200 });
  loseLine();
  expect(isOffered()).toBe(10);
  clock.now += 11 * HOUR;
  page(anna);
  vi.advanceTimersByTime(1);
  expect(isOffered()).toBe(0);
});

test('the rank that is read during a match lies in the band that its result tells', () => {
  const { world, clock, guests } = openContest(['anna'], { luck: 1, robots: true });
  const anna = guests[0]!;
  clock.now += 2 * HOUR;
  enter(anna);
  expect(page(anna).rank).toBe(-1);
  shoot(anna, world, 1);
  const { rank, integral } = page(anna);
  expect([rank > 20, integral]).toEqual([true, anna.seat.score!.points]);
  anna.ask(ClientCmd.GAME_ARENA_TAKE_GIVE_UP, null);
  const [minRank, maxRank, count] = rank > 50 ? [51, 200, 15] : [11, 50, 30];
  expect(anna.heardOf(GAME_ARENA_DJS_RESULT)[0]!.arenaResultInfo!.myRankItem).toMatchObject({
    minRank,
    maxRank,
    award: { count },
  });
});

test('every forging adds to the points of a match, as much as the forge has promised', () => {
  const cannons = CANNONS.filter(({ num }) => num >= 3000);
  const { guests } = openContest(cannons.map(({ num }) => `with ${num}`));
  const added = guests.map((guest, i) => {
    guest.player.saved.unlockedCannon = cannons[i]!.num;
    enter(guest);
    finish(guest, 1000);
    return guest.heardOf(GAME_ARENA_DJS_RESULT)[0]!.cannonAdd;
  });
  expect(added).toEqual(cannons.map(({ grandPrix }) => grandPrix * 10));
  expect(added).toEqual([...new Set(added)].sort((a, b) => a - b));
});

test('shots that are still flying when a match has ended win no points', () => {
  const { world, guests } = openContest(['anna'], { luck: 1 });
  const anna = guests[0]!;
  enter(anna);
  const { integral } = shoot(anna, world, 1);
  const late = shoot(anna, world, 2, () => void anna.ask(ClientCmd.GAME_ARENA_TAKE_GIVE_UP, null));
  expect([integral > 0, late.integral]).toEqual([true, integral]);
  expect(anna.heardOf(GAME_ARENA_DJS_RESULT)[0]!.arenaResultInfo!.nowIntegral).toBe(integral);
});

test('in a contest whose shots cost gold, the player gets a cannon that he can pay; in others, his best one', () => {
  const { guests } = openContest(['anna'], { cannon: 1000, balances: { 100001: 20_000, [DIAMOND]: 500 } });
  const anna = guests[0]!;
  enter(anna, 2);
  expect(anna.seat.multiple * 100).toBeLessThanOrEqual(20_000);
  enter(anna, 1);
  expect(anna.seat.multiple).toBe(1000);
});

test('only those who have signed up come in, and a match ends with the contest', () => {
  const { world, clock, guests } = openContest(['anna', 'ben']);
  const [anna, ben] = guests as [Guest, Guest];
  enter(anna);
  expect(world.rooms.admits(anna.session.serverId, ben.player)).toBe(false);
  anna.seat.score!.points = 300;
  clock.now += 11 * HOUR;
  expect(page(ben).matchRank!.userRankItems[0]).toMatchObject({ name: 'anna', integral: 300 });
  expect(anna.heardOf(GAME_ARENA_DJS_RESULT)).toHaveLength(1);
  // a shot that arrives after the end is ignored
  expect(anna.ask(GAMESERVER_FISHFIRE, { bulletId: 9 })).toMatchObject({ bulletId: 9, bulletCount: 0 });
  expect(world.rooms.admits(anna.session.serverId, anna.player)).toBe(false);
});

test('a player whose match had not begun when the contest closed gets his fee back', () => {
  const { clock, guests } = openContest(['anna', 'ben', 'carl']);
  const [anna, ben, carl] = guests as [Guest, Guest, Guest];
  enter(carl); // for nothing
  for (const guest of [anna, ben]) {
    enter(guest);
    finish(guest, 5); // the first match is free
    enter(guest);
  }
  ben.ask(GAMESERVER_FISHFIRE, { bulletId: 1 });
  expect([anna.player.diamond, ben.player.diamond]).toEqual([480, 480]);
  clock.now += 11 * HOUR;
  page(ben);
  expect(guests.map(({ player }) => player.diamond)).toEqual([500, 480, 500]);
  expect(guests.map(({ spent }) => spent)).toEqual([0, 20, 0]);
});

test('points go by the fish: a greater cannon, or one changed after the shot, wins no more of them', () => {
  const { world, guests } = openContest(['anna'], { luck: 1, cannon: 1000 });
  const anna = guests[0]!;
  enter(anna, 1);
  const gold = anna.player.gold;
  anna.seat.multiple = 1000;
  const answer = shoot(anna, world, 1, () => {
    anna.seat.multiple = 1;
  });
  const [caught] = answer.gameServerFishFishState;
  expect(answer.integral).toBe(caught!.fishDeadMultiple);
  expect(anna.player.gold).toBe(gold);
});

test('an hour of contests: every fee and every prize is in the balances, once', () => {
  const names = Array.from({ length: 12 }, (_, i) => `player${i}`);
  const { world, clock, guests } = openContest(names);
  const start = new Map<Player, number>(guests.map(({ player }) => [player, player.diamond]));
  const paid = new Map<Player, number>();
  const add = (player: Player, count: number) => paid.set(player, (paid.get(player) ?? 0) + count);
  for (let match = 0; match < 6; match++) {
    for (const guest of guests) {
      enter(guest);
      if (match) add(guest.player, -BIG_AWARD.fee[1]);
      if (world.random() < 0.3) guest.ask(ClientCmd.GAME_LEAVE_ROOM, null);
      if (!guest.session.place) enter(guest);
      finish(guest, world.dice(1, 400)); // fewer points than the first goal of the day
    }
    clock.now += HOUR / 6;
  }
  const ranks = guests.map((guest) => page(guest).rank);
  expect([...ranks].sort((a, b) => a - b)).toEqual(guests.map((_, i) => i + 1));

  clock.now += DAY;
  for (const [i, guest] of guests.entries()) {
    const { matchRewardRankInfos: won } = guest.ask(GAME_ARENA_SELF_RANK_REWARD, { type: 3 });
    const [day] = won.filter(({ rankType }) => rankType === 1);
    expect(day!.rank).toBe(ranks[i]);
    for (const { id, award } of won) {
      guest.ask(GAME_ARENA_TAKE_RANK_REWARD, { id });
      expect(guest.refused(GAME_ARENA_TAKE_RANK_REWARD, { id })).toBe('arena_prizeTaken');
      add(guest.player, award[0]!.count);
    }
    expect(guest.ask(GAME_ARENA_SELF_RANK_REWARD, { type: 3 }).matchRewardRankInfos).toEqual([]);
    expect(guest.player.diamond).toBe(start.get(guest.player)! + paid.get(guest.player)!);
  }
  // the week ends, and its champion is paid
  clock.now += 7 * DAY;
  page(guests[0]!);
  const best = guests[ranks.indexOf(1)]!;
  const [prize] = best.ask(GAME_ARENA_SELF_RANK_REWARD, { type: 3 }).matchRewardRankInfos;
  expect(prize).toMatchObject({ rankType: 2, award: [{ count: BIG_AWARD.champion[1] }] });
  const [champion] = best.ask(ClientCmd.GAME_ARENA_CHAMPION_RANK, { matchType: 3 }).dayKemp;
  const inBerlin = (time: number) =>
    new Date(time).toLocaleDateString('en', { weekday: 'long', timeZone: 'Europe/Berlin' });
  expect([prize!.rankTime, champion!.date].map(inBerlin)).toEqual(['Monday', 'Monday']);
});

test('two contests that close at once, after the computer has slept over midnight, give each prize once', () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { world, clock, guests } = openContest(['anna', 'ben']);
  const [anna, ben] = guests as [Guest, Guest];
  // each has played in both, and has a match left in both; his seat is kept in one of them
  for (const [guest, last] of [
    [anna, 1],
    [ben, 2],
  ] as const) {
    for (const type of [3 - last, last]) {
      enter(guest, type);
      finish(guest, 5);
      enter(guest, type);
      guest.ask(GAMESERVER_FISHFIRE, { bulletId: 1 });
    }
    for (const one of world.features) one.goodbye?.(guest.session, world);
    guest.comeIn();
  }
  clock.now += DAY;
  page(anna);
  vi.advanceTimersByTime(1);
  for (const guest of guests) {
    const won = [2, 3].map((type) => guest.ask(GAME_ARENA_SELF_RANK_REWARD, { type }).matchRewardRankInfos.length);
    expect(won).toEqual([1, 1]);
    expect(guest.heardOf(ClientCmd.GAME_ROOM_INFO).at(-1)!.seatWaitsIn).toBe(0);
  }
});

test('who takes another name is called by it in all rankings, also in those of days before', () => {
  const { clock, guests } = openContest(['anna']);
  const anna = guests[0]!;
  enter(anna);
  finish(anna, 700);
  clock.now += DAY;
  enter(anna);
  finish(anna, 800);
  anna.ask(ClientCmd.SITE_NICKNAME_PORT, { nickName: 'Captain7' });
  const { dayRank } = anna.ask(ClientCmd.GAME_ARENA_DAY_MATCH_RANK, { matchType: 3 });
  const { weekRankItem, matchRank } = page(anna);
  const names = dayRank.map(({ dayRankInfo }) => dayRankInfo[0]!.name);
  expect([...names, weekRankItem!.name, matchRank!.userRankItems[0]!.name]).toEqual(Array(4).fill('Captain7'));
});

test('a goal of the day is paid by the catch that reaches it, once', () => {
  const { world, guests } = openContest(['anna'], { luck: 1 });
  const anna = guests[0]!;
  enter(anna);
  expect(anna.heardOf(GAME_ARENA_INTEGRAL_AWARD).at(-1)).toMatchObject({ isAward: 2, integral: 500 });
  anna.player.saved.unlockedCannon = 10_000; // what it adds counts in the ranking alone
  anna.seat.score!.points = 499;
  const before = anna.player.diamond;
  for (const bulletId of [1, 2]) shoot(anna, world, bulletId);
  const [award, more] = anna.heardOf(GAME_ARENA_TAKE_INTEGRAL_AWARD);
  expect([award!.addItems, more]).toMatchObject([[{ id: DIAMOND, count: 5 }], undefined]);
  expect(anna.player.diamond).toBe(before + 5);
  expect(anna.ask(ClientCmd.GAME_ARENA_TASK, { matchType: 3 }).task[0]!.totalVal).toBe(1000);
});

test('a catch that lands as the contest closes still counts, and wins the goal that it reaches', () => {
  const { world, clock, guests } = openContest(['anna'], { luck: 1 });
  const anna = guests[0]!;
  enter(anna);
  anna.seat.score!.points = 499;
  shoot(anna, world, 1, () => void (clock.now += 11 * HOUR));
  const [award] = anna.heardOf(GAME_ARENA_TAKE_INTEGRAL_AWARD);
  expect(award!.addItems).toMatchObject([{ id: DIAMOND, count: 5 }]);
  expect(anna.heardOf(GAME_ARENA_DJS_RESULT)[0]!.arenaResultInfo!.nowIntegral).toBeGreaterThan(499);
});

test('if too few people play, robots fill the ranking, and leave it when more people come', () => {
  const { clock, guests } = openContest(['anna'], { robots: true });
  const anna = guests[0]!;
  clock.now += 9 * HOUR;
  const scores = page(anna).matchRank!.userRankItems.map(({ integral }) => integral);
  expect(scores[0]).toBeGreaterThan(scores[3]!);
  expect(scores[3]).toBeGreaterThan(0);
  const days = anna.ask(ClientCmd.GAME_ARENA_DAY_MATCH_RANK, { matchType: 3 }).dayRank;
  expect(days[0]!.dayRankInfo.length).toBeLessThanOrEqual(60);
});

test('a clock that was a month ahead for a moment leaves the contests of today open', () => {
  const { world, clock, guests } = openContest(['anna']);
  const anna = guests[0]!;
  Object.assign(world, { now: () => clock.now }); // as after a new start
  clock.now += 30 * DAY;
  page(anna);
  clock.now -= 30 * DAY;
  enter(anna);
  finish(anna, 700);
  expect(page(anna)).toMatchObject({ rank: 1, integral: 700 });
});

test('a server that starts anew with its clock set back keeps the best match of each player, and still ends all of them', () => {
  const { world, clock, guests } = openContest(['anna']);
  const anna = guests[0]!;
  clock.now += 10 * HOUR;
  enter(anna);
  finish(anna, 700);
  clock.now += HOUR; // it closes
  page(anna);
  Object.assign(world, { now: () => clock.now }); // as after a new start
  clock.now -= 2 * HOUR;
  enter(anna);
  finish(anna, 5);
  expect(page(anna)).toMatchObject({ rank: 1, integral: 700 });
  enter(anna);
  clock.now += 2 * HOUR;
  page(anna);
  expect(anna.heardOf(GAME_ARENA_DJS_RESULT)).toHaveLength(3);
});

test('who signs up, and sits down only on the next day, is not let in', () => {
  const { clock, guests } = openContest(['anna']);
  const anna = guests[0]!;
  anna.session.serverId = anna.ask(GAME_SING_UP, { matchType: 2 }).serverId;
  clock.now += DAY; // the computer has slept
  expect(anna.refused(GAME_SIT_DOWN, {})).toBe('room_unknown');
});

test('the hall of fame names champions as an older server has written them down', () => {
  const { world, guests } = openContest(['anna']);
  page(guests[0]!);
  const { champions } = world.shared.keep('contest2', () => ({ champions: [] as object[] }));
  champions.push({ name: 'Marlin', score: 900, date: 1 }, { uid: guests[0]!.player.id, score: 800, date: 2 });
  const { dayKemp } = guests[0]!.ask(ClientCmd.GAME_ARENA_CHAMPION_RANK, { matchType: 3 });
  expect(dayKemp.map(({ name }) => name)).toEqual(['Marlin', 'anna']);
});
