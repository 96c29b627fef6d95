// The rules of the server for the match of eight: players who don't get to play have their fees back, and each prize is paid
// once.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ClientCmd } from '#core/proto/ClientCmd';
import { Skill } from '#core/proto/enums';
import { boxOf } from '#server/core/mailBox';
import { EIGHT } from '#server/features/arena/eightRules';
import { Guest, openWorld } from '../helpers/gameServer';

const { GAME_MATCH_SINGUP, GAME_MATCH_CANCEL, GAME_MATCH_BEGIN, GAME_MATCH_RESULT, GAME_MATCH_TAKE_AWARD } = ClientCmd;
const { GAME_SIT_DOWN, GAME_LEAVE_ROOM, GAME_MATCH_ENTER_INFO, GAME_MATCH_CHANGE_COUNT } = ClientCmd;
const DIAMOND = 100002;
const HOUR = 3600_000;
const FEE = EIGHT.fee[1];
/** What the winner gets. */
const FIRST = EIGHT.prizes[0]![1];

let close = () => {};
beforeEach(() => void vi.useFakeTimers({ toFake: ['setInterval', 'setTimeout'] }));
afterEach(() => {
  close();
  vi.useRealTimers();
});

/** Opens the match at noon in China. Unless told otherwise, the players have used up their free tries. */
function openMatch(names: readonly string[], { robots = false, tries = EIGHT.freeTries as number } = {}) {
  const { world, clock } = openWorld({ balances: { [DIAMOND]: 100 }, robots, toured: true });
  close = () => world.close();
  clock.now += 4 * HOUR;
  const guests = names.map((name) => new Guest(world, name));
  for (const { player } of guests) player.today('matchOfEightTries', () => ({ count: 0 })).count = tries;
  const pass = (seconds: number) => {
    for (let i = 0; i < seconds * 4; i++) {
      clock.now += 250;
      vi.advanceTimersByTime(250);
    }
  };
  return { world, clock, guests, pass };
}

const signUp = (guest: Guest) => guest.ask(GAME_MATCH_SINGUP, {});

/** Sits down at the table that the server has called the player to. */
function sit(guest: Guest) {
  guest.session.serverId = guest.heardOf(GAME_MATCH_BEGIN).at(-1)!.serverId;
  return guest.ask(GAME_SIT_DOWN, {}).gameServerEnterRoomExt;
}

const letters = ({ player }: Guest) => boxOf(player).mails.filter(({ words }) => words === 'mail_matchOfEight');

const EIGHT_NAMES = Array.from({ length: EIGHT.players }, (_, i) => `player${i}`);

test('a player who does not get to play has his fee back: he cancelled, lost his connection, sat down elsewhere, or nobody else came', () => {
  const { world, guests, pass } = openMatch(['anna', 'ben', 'cleo', 'dan']);
  const [anna, ben, cleo, dan] = guests as [Guest, Guest, Guest, Guest];
  for (const guest of guests)
    for (let i = 0; i < 2; i++) expect(signUp(guest)).toMatchObject({ result: 1, serverId: 0 });
  expect(guests.map(({ player }) => player.diamond)).toEqual(guests.map(() => 100 - FEE));
  expect(anna.heardOf(GAME_MATCH_CHANGE_COUNT).map(({ count }) => count)).toEqual([1, 2, 3, 4]);
  for (let i = 0; i < 2; i++) expect(anna.ask(GAME_MATCH_CANCEL, {}).result).toBe(1);
  for (const feature of world.features) feature.goodbye?.(ben.session, world);
  cleo.ask(GAME_SIT_DOWN, {});
  cleo.ask(ClientCmd.GAMESERVER_NOW_ENTER_ROOM, null);
  expect(guests.map(({ player }) => player.diamond)).toEqual([100, 100, 100, 100 - FEE]);
  expect(guests.map(({ spent }) => spent)).toEqual([0, 0, 0, FEE]);
  pass(125);
  expect(dan.player.diamond).toBe(100);
  expect(dan.heardOf(ClientCmd.ERROR_OR_EXCEPTION)).toMatchObject([{ cmd: GAME_MATCH_BEGIN }]);
});

test('eight people play at two tables, the first three are paid once, by claim or by mail', () => {
  const { guests, pass } = openMatch(EIGHT_NAMES);
  for (const guest of guests) signUp(guest);
  pass(5);
  const tasksOf = () => guests.flatMap((guest) => guest.heardOf(ClientCmd.GAME_TASK_ACCEPT)).length;
  const tasks = tasksOf();
  for (const guest of guests) expect(sit(guest)).toMatchObject({ integral: 0, bulletCount: EIGHT.bullets });
  expect(new Set(guests.map(({ table }) => table.id)).size).toBe(2);
  expect(guests[0]!.ask(GAME_MATCH_CANCEL, {}).result).toBe(0);
  expect(guests[0]!.refused(ClientCmd.SKILL_USE, { id: Skill.crazy })).toBe('lamp_Error');
  guests.forEach(({ seat }, i) => {
    seat.score!.points = 80 - i;
  });
  const [anna, ben, cleo, dan] = guests as [Guest, Guest, Guest, Guest];
  ben.ask(GAME_LEAVE_ROOM, null);
  expect(signUp(ben).serverId).toBe(ben.heardOf(GAME_MATCH_BEGIN)[0]!.serverId);
  expect(sit(ben)).toMatchObject({ integral: 79 });
  cleo.ask(GAME_LEAVE_ROOM, null);
  pass(EIGHT.seconds + 5);

  const { pKMatchIntegralRankItems: places } = anna.heardOf(GAME_MATCH_RESULT)[0]!;
  expect(places.map(({ nickName }) => nickName)).toEqual(EIGHT_NAMES);
  expect(tasksOf()).toBe(tasks); // contests have no time for the tasks of other tables
  const { matchId } = anna.heardOf(GAME_MATCH_ENTER_INFO)[0]!;
  anna.ask(GAME_MATCH_TAKE_AWARD, { matchId });
  for (const guest of [anna, cleo, dan])
    expect(guest.refused(GAME_MATCH_TAKE_AWARD, { matchId })).toBe('arena_prizeTaken');
  for (const guest of [anna, ben, dan]) guest.ask(GAME_LEAVE_ROOM, null);
  expect(guests.map((guest) => letters(guest).length)).toEqual([0, 1, 1, 0, 0, 0, 0, 0]);
  expect(anna.player.diamond).toBe(100 - FEE + FIRST);
  expect(anna.refused(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: 9 })).toBe('room_unknown');
  expect(anna.refused(GAME_SIT_DOWN, {})).toBe('room_unknown'); // whoever was let in just before the end
});

test('a lonely player gets rivals who play in earnest; free tries come first, and money is asked for before anything else', () => {
  const { world, clock, guests, pass } = openMatch(['anna', 'ben'], { robots: true, tries: 0 });
  const [anna, ben] = guests as [Guest, Guest];
  signUp(anna);
  expect(anna.player.diamond).toBe(100);
  pass(30);
  sit(anna);
  pass(EIGHT.seconds + 5);
  const { pKMatchIntegralRankItems: places } = anna.heardOf(GAME_MATCH_RESULT)[0]!;
  expect(places).toHaveLength(EIGHT.players);
  const rivals = places.filter(({ uid }) => uid !== anna.player.id);
  for (const { integral, bulletCount } of rivals) {
    expect(bulletCount).toBe(0); // like people, who keep a finger on the sea
    expect(integral).toBeGreaterThan(0);
  }
  expect(anna.table.seats).toHaveLength(4);

  ben.player.today('matchOfEightTries', () => ({ count: 0 })).count = EIGHT.freeTries;
  ben.player.trade({ [DIAMOND]: -95 });
  expect(ben.refused(GAME_MATCH_SINGUP, {})).toBe('common_diamondNotEnough');
  clock.now += 13 * HOUR;
  expect(anna.refused(GAME_MATCH_SINGUP, {})).toBe('arena_closed');
  expect(world.rooms.admits(anna.heardOf(GAME_MATCH_BEGIN)[0]!.serverId, anna.player)).toBe(false);
});

test('who signs up and cancels all the time keeps nobody from playing', () => {
  const { guests, pass } = openMatch(['anna', 'ben'], { robots: true });
  const [anna, ben] = guests as [Guest, Guest];
  signUp(anna);
  for (let second = 0; second < 30 && !anna.heardOf(GAME_MATCH_BEGIN).length; second++) {
    signUp(ben);
    pass(0.5);
    ben.ask(GAME_MATCH_CANCEL, {});
    pass(0.5);
  }
  expect(anna.heardOf(GAME_MATCH_BEGIN)).toHaveLength(1);
  expect(anna.heardOf(GAME_MATCH_CHANGE_COUNT).at(-1)).toMatchObject({ count: EIGHT.players });
});

test('a match counts for its player while somebody still reads the result of the last one', () => {
  const { guests, pass } = openMatch(['anna', 'ben'], { robots: true });
  for (const guest of guests) {
    signUp(guest);
    pass(30);
    sit(guest);
    guest.seat.score!.points = 10_000;
    pass(EIGHT.seconds + 5);
  }
  const places = guests.map((guest) => guest.heardOf(GAME_MATCH_RESULT)[0]?.pKMatchIntegralRankItems);
  expect(places).toMatchObject(guests.map(({ player }) => ({ 0: { uid: player.id } })));
});

test('whoever has played is not asked whether he goes on, though another contest has closed during the match', () => {
  const { clock, guests, pass } = openMatch(['anna'], { robots: true });
  const anna = guests[0]!;
  anna.ask(ClientCmd.GAME_SING_UP, { matchType: 2 }); // for later
  clock.now += 11 * HOUR - 60_000; // it closes in a minute
  signUp(anna);
  pass(30);
  sit(anna);
  pass(EIGHT.seconds + 5);
  expect(anna.heardOf(GAME_MATCH_RESULT)).toHaveLength(1);
  expect(anna.heardOf(ClientCmd.GAME_ROOM_INFO).at(-1)!.seatWaitsIn).toBe(0);
});

test('fees and prizes that were open when the server stopped are paid at the next login', () => {
  const { guests } = openMatch(['anna', 'ben']);
  const [anna, ben] = guests as [Guest, Guest];
  const kept = (guest: Guest) => guest.player.keep('matchOfEight', () => ({}));
  Object.assign(kept(anna), { stake: { fee: EIGHT.fee } });
  Object.assign(kept(ben), { won: { matchId: 7, rank: 1, prize: EIGHT.prizes[0] } });
  for (let i = 0; i < 2; i++) for (const guest of guests) guest.comeIn();
  expect(anna.player.diamond).toBe(100 + FEE);
  expect(letters(ben)).toMatchObject([{ items: [[DIAMOND, FIRST]] }]);
  expect(ben.refused(GAME_MATCH_TAKE_AWARD, { matchId: 7 })).toBe('arena_prizeTaken');
});
