// The free shots that a caught gun turtle brings: only its winner has them, only for a time, and they are worth what the odds
// promise.
import { expect, onTestFinished, test, vi } from 'vitest';
import { tracksFor } from '#core/fish/tracks/index';
import { ClientCmd } from '#core/proto/ClientCmd';
import { oddsOf } from '#server/sea/catching';
import { moveRobots } from '#server/sea/robots';
import { seaOf } from '#server/sea/sea';
import { Guest, openWorld } from './helpers/gameServer';

const { GAMESERVER_FISHFIRE, GAMESERVER_CATCH_FISH, KILL_FREEBULLET_FISH, ENTERROOM_SYNC_FREEBULLET } = ClientCmd;
// types of fish
const TURTLE = 210;
const PREY = 4;
const FREE = 5;

type Game = ReturnType<typeof openWorld>;

let lastId = 1_000_000;

/** Adds a fish of that type to the player's sea, and reports that a bullet has hit it. */
function hit(guest: Guest, { world, clock }: Game, type: number, bulletId: number, { chairId } = guest.seat) {
  const mainId = ++lastId;
  const beast = { iFishType: type, iTrackOrScriptID: tracksFor(type)[0]!, bornTime: clock.now - 3000 };
  seaOf(guest.table, world).host(mainId, beast, {});
  const catchFishItems = [{ mainId, subId: 0, fishType: type }];
  return guest.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems });
}

/** Lets the player catch a fish of that type, with a shot of that kind. */
function catchOne(guest: Guest, game: Game, type: number, bulletType = 0) {
  const bulletId = ++lastId;
  guest.ask(GAMESERVER_FISHFIRE, { bulletId, bulletType });
  return hit(guest, game, type, bulletId);
}

test('a player who catches the turtle fires free shots at his multiple, everybody sees them, and their sum is told', () => {
  const game = openWorld({ luck: 1 });
  const [anna, ben] = [new Guest(game.world, 'anna'), new Guest(game.world, 'ben')];
  anna.player.saved.unlockedCannon = 100;
  anna.ask(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon: true });
  const cost = anna.seat.multiple;
  const free = { bulletType: FREE };
  expect(anna.refused(GAMESERVER_FISHFIRE, free)).toBe('fire_notWon');

  const before = anna.player.gold;
  expect(catchOne(anna, game, TURTLE)).toMatchObject({ fishscore: before - cost, drillKillScore: 0 });
  const [{ freeBullet: run } = {}] = anna.heardOf(KILL_FREEBULLET_FISH);
  expect(run).toMatchObject({ chairId: 0, gotScore: 0 });
  expect(ben.heardOf(KILL_FREEBULLET_FISH)).toMatchObject([{ freeBullet: run }]);

  game.clock.now = run!.beginTime;
  expect(ben.refused(GAMESERVER_FISHFIRE, free)).toBe('fire_notWon');
  // a higher multiple doesn't change shots that have been won already
  anna.ask(ClientCmd.GAMESERVER_FISHCHANGE_CANNON, { addCannon: true });
  const sums = [1, 2].map(() => catchOne(anna, game, PREY, FREE).drillKillScore);
  expect(sums).toEqual([7 * cost, 14 * cost]);
  expect(anna.player.gold).toBe(before - cost + 14 * cost);
  expect(ben.heardOf(ClientCmd.GAMESERVER_CATCH_FISH_OTHER).at(-1)).toMatchObject({ drillKillScore: 14 * cost });

  game.clock.now = run!.beginTime + run!.durationSecs * 1000 + 5000;
  expect(anna.refused(GAMESERVER_FISHFIRE, free)).toBe('fire_notWon');
  expect(catchOne(anna, game, PREY).drillKillScore).toBe(0);
});

test.each([
  [1, 100],
  [4, 100],
  [1, 90], // more shots than a finger can fire
])('in room %i, the turtle gives back what the table says when a shot is fired every %i ms', (room, interval) => {
  const game = openWorld({ luck: 1 });
  const anna = new Guest(game.world, 'anna', room);
  anna.player.saved.unlockedCannon = 10_000;
  catchOne(anna, game, TURTLE);
  const { beginTime, durationSecs } = anna.heardOf(KILL_FREEBULLET_FISH)[0]!.freeBullet!;
  let shots = 0;
  for (game.clock.now = beginTime; game.clock.now < beginTime + durationSecs * 1000; game.clock.now += interval) {
    shots += catchOne(anna, game, PREY, FREE).gameServerFishFishState.length;
  }
  // the turtle is worth the shots that it takes, so its free shots give back as much as paid ones
  expect(shots * oddsOf(room, [{ mainId: 1, subId: 0, fishType: TURTLE }], 10)).toBeCloseTo(1, 2);
});

test('a second turtle is a second run; who sits down sees both winners, and who comes back goes on', () => {
  const game = openWorld({ luck: 1 });
  const anna = new Guest(game.world, 'anna');
  catchOne(anna, game, TURTLE);
  catchOne(anna, game, TURTLE);
  const [first, second] = anna.heardOf(KILL_FREEBULLET_FISH).map(({ freeBullet }) => freeBullet!);
  expect(second!.beginTime).toBeGreaterThan(first!.beginTime + first!.durationSecs * 1000);

  game.clock.now = first!.beginTime + 4000;
  catchOne(anna, game, PREY, FREE);
  const ben = new Guest(game.world, 'ben');
  const running = [{ freeBullets: { ...first, gotScore: 7 } }, { freeBullets: second }];
  expect(ben.heardOf(ENTERROOM_SYNC_FREEBULLET)).toMatchObject(running);

  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(new Guest(game.world, 'carl').heardOf(ENTERROOM_SYNC_FREEBULLET)).toEqual([]);
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  const { chairId } = anna.seat;
  for (const guest of [anna, ben]) {
    expect(guest.heardOf(ENTERROOM_SYNC_FREEBULLET).at(-2)).toMatchObject({ freeBullets: { chairId, gotScore: 7 } });
  }
  expect(catchOne(anna, game, PREY, FREE).drillKillScore).toBe(14);

  // a bullet of the first run that hits during the second is paid, but doesn't count for its sum
  const bulletId = ++lastId;
  anna.ask(GAMESERVER_FISHFIRE, { bulletId, bulletType: FREE });
  game.clock.now = second!.beginTime + 100;
  const late = hit(anna, game, PREY, bulletId);
  expect([late.gameServerFishFishState.length, late.drillKillScore]).toEqual([1, 0]);
  expect(catchOne(anna, game, PREY, FREE).drillKillScore).toBe(7);
});

test('a robot that catches the turtle fires free shots, too', () => {
  const game = openWorld({ luck: 1 });
  const { clock, world } = game;
  const anna = new Guest(world, 'anna');
  const { table } = anna;
  const pass = (seconds: number) => {
    for (const end = clock.now + seconds * 1000; clock.now < end; clock.now += 100) moveRobots(table, world);
  };
  const allShots = () => anna.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER);
  while (!allShots().length) pass(1);
  const { charid, bulletId } = allShots().at(-1)!;
  const shots = () => allShots().filter((shot) => shot.charid === charid);
  const seat = table.chairs[charid]!;
  hit(anna, game, TURTLE, bulletId, seat);
  clock.now = anna.heardOf(KILL_FREEBULLET_FISH)[0]!.freeBullet!.beginTime;
  const [before, purse] = [shots().length, seat.robot!.userScore];
  pass(10);
  const free = shots().slice(before);
  expect([new Set(free.map(({ bulletType }) => bulletType)), seat.robot!.userScore]).toEqual([new Set([FREE]), purse]);
  expect(free.length).toBeGreaterThan(70);
});

test.each([
  ['stays in the hall', 0],
  ['sits down in another room', 3],
  ['comes back in time, and fires no more', 1],
  ['was cut off without anybody noticing', 'seated'],
])('a player who has won a gun and %s is not paid for the shots that are left', (_, room) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const game = openWorld({ luck: 1, cannon: 10_000, balances: { 100001: 10_000_000 } });
  const { clock, world } = game;
  const anna = new Guest(world, 'anna');
  catchOne(anna, game, TURTLE);
  clock.now = anna.heardOf(KILL_FREEBULLET_FISH)[0]!.freeBullet!.beginTime;
  for (let shot = 0; shot < 50; shot++) {
    anna.ask(GAMESERVER_FISHFIRE, { bulletId: ++lastId, bulletType: FREE });
    clock.now += 100;
  }
  const before = anna.player.gold;
  if (room !== 'seated') anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  if (typeof room === 'number' && room) {
    anna.session.serverId = room * 100 + 1;
    anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  }
  const pass = (seconds: number) => {
    clock.now += seconds * 1000;
    vi.advanceTimersByTime(1000);
    return anna.player.gold;
  };
  expect([pass(10), pass(10), pass(60)]).toEqual([before, before, before]);
});
