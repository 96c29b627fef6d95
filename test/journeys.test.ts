// Shots that fly on from one fish to the next, such as the drill: the player who has won one gets all that it is worth, whether
// he fires it, leaves it or gets up.
import { expect, onTestFinished, test, vi } from 'vitest';
import { tracksFor } from '#core/fish/tracks/index';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { oddsOf } from '#server/sea/catching';
import { moveRobots } from '#server/sea/robots';
import { seaOf } from '#server/sea/sea';
import { journeyOf, winShots } from '#server/sea/specialShots';
import { paybackOf } from '#server/tables/rooms';
import { Guest, holdTimers, openWorld } from './helpers/gameServer';

const { GAMESERVER_FISHFIRE, GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, DRILL_BULLET_REMOVE } = ClientCmd;
// types of fish whose winners get shots
const TOTEM = 205;
const DRILL = 206;
const EEL = 211;
const BULLETS: Readonly<Record<number, number>> = { [DRILL]: 3, [TOTEM]: 4, [EEL]: 6 };
/** Milliseconds that the longest prize game can take, and its winner then to aim. */
const LONGEST_GAME = 150_000;
/** The types of fish that the shots meet, small and large. */
const PREY = [4, 4, 2, 5, 7, 12, 18, 22];

type Game = ReturnType<typeof openWorld>;
let lastId = 1_000_000;

/** Adds fish of these types to the sea, and returns them as a client names them in requests. */
function fishes({ table }: Guest, { world, clock }: Game, types = PREY) {
  return types.map((fishType) => {
    const mainId = ++lastId;
    const beast = { iFishType: fishType, iTrackOrScriptID: tracksFor(fishType)[0]!, bornTime: clock.now - 3000 };
    seaOf(table, world).host(mainId, beast, {});
    return { mainId, subId: 0, fishType };
  });
}

function win(guest: Guest, { clock }: Game, type: number) {
  expect(winShots(guest.seat, guest.table, type, guest.seat.multiple, clock.now)).toBe(0);
}

function fire(guest: Guest, type: number) {
  const bulletId = ++lastId;
  guest.ask(GAMESERVER_FISHFIRE, { bulletId, bulletType: BULLETS[type] });
  return bulletId;
}

test.each([
  [DRILL, 1],
  [DRILL, 14],
  [TOTEM, 14],
  [EEL, 4],
])('a thousand shots of fish %i give back what room %i pays, however much of them is used', (type, room) => {
  const game = openWorld();
  const { clock } = game;
  const anna = new Guest(game.world, 'anna', room);
  const cost = anna.seat.multiple;
  const before = anna.player.gold;
  const RUNS = 1000;
  for (let run = 0; run < RUNS; run++) {
    const { chairId } = anna.seat;
    win(anna, game, type);
    if (run % 10) {
      const bulletId = fire(anna, type);
      for (let leg = run % 7; leg > 0; leg--) {
        clock.now += 2000;
        anna.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: fishes(anna, game) });
      }
      const ends = { bulletId, chairId, catchFishItems: run % 3 ? fishes(anna, game) : [] };
      if (run % 5) anna.ask(DRILL_BULLET_REMOVE, ends);
    }
    // the other shots are left before they have ended
    if (!journeyOf(anna.seat, anna.table, clock.now)) continue;
    anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
    anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  }
  const mean = (anna.player.gold - before) / RUNS / cost;
  const odds = oddsOf(room, [{ mainId: 1, subId: 0, fishType: type }], cost);
  expect((mean * odds) / paybackOf(room)).toBeGreaterThan(0.95);
  expect((mean * odds) / paybackOf(room)).toBeLessThan(1.05);
});

test('a shot that a catch has won is fired once, by its winner; everybody sees what it catches, and each catch is paid once', () => {
  const game = openWorld({ luck: 1 });
  const [anna, ben] = [new Guest(game.world, 'anna'), new Guest(game.world, 'ben')];
  const drill = { bulletType: BULLETS[DRILL] };
  expect(anna.refused(GAMESERVER_FISHFIRE, drill)).toBe('fire_notWon');
  win(anna, game, DRILL);
  expect(ben.refused(GAMESERVER_FISHFIRE, drill)).toBe('fire_notWon');
  const { chairId } = anna.seat;
  const before = anna.player.gold;
  const bulletId = fire(anna, DRILL);
  expect(anna.refused(GAMESERVER_FISHFIRE, drill)).toBe('fire_notWon');
  expect(ben.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER)).toMatchObject([{ charid: chairId, flyMaxTime: 15 }]);

  const first = anna.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: fishes(anna, game, [4, 4]) });
  expect(first.gameServerFishFishState).toHaveLength(2);
  expect([first.drillKillScore, anna.player.gold]).toEqual([first.fishscore - before, first.fishscore]);
  ben.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: fishes(anna, game, [4]) });
  ben.ask(DRILL_BULLET_REMOVE, { bulletId, chairId, catchFishItems: fishes(anna, game, [4]) });
  expect(anna.player.gold).toBe(first.fishscore);

  const ends = { bulletId, chairId, catchFishItems: fishes(anna, game) };
  for (let twice = 0; twice < 2; twice++) anna.ask(DRILL_BULLET_REMOVE, ends);
  const [last, ...more] = anna.heardOf(GAMESERVER_CATCH_FISH);
  expect(more).toEqual([]);
  expect(last).toMatchObject({ bulletId, fishscore: anna.player.gold, drillKillScore: anna.player.gold - before });
  expect(last!.gameServerFishFishState).toHaveLength(PREY.length);
  expect(ben.heardOf(GAMESERVER_CATCH_FISH_OTHER).at(-1)).toMatchObject({ drillKillScore: last!.drillKillScore });
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(anna.player.gold).toBe(last!.fishscore);
});

test.each([
  [DRILL, 'meets everybody in its way'],
  [TOTEM, 'spares those whom no blast takes'],
])('the shot of fish %i %s; nobody wins a second one with it', (type) => {
  const game = openWorld({ luck: 1 });
  const anna = new Guest(game.world, 'anna', 14);
  const { chairId } = anna.seat;
  const special = [204, DRILL, EEL, 210, 806, 807];
  win(anna, game, type);
  const bulletId = fire(anna, type);
  game.clock.now += 5000;
  const met = { bulletId, chairId, catchFishItems: fishes(anna, game, special) };
  const types = anna.ask(GAMESERVER_CATCH_FISH, met).gameServerFishFishState.map((one) => one.catchFishItem!.fishType);
  expect(types).toEqual(type === DRILL ? special : []);
  anna.ask(DRILL_BULLET_REMOVE, { ...met, catchFishItems: fishes(anna, game, Array(200).fill(EEL)) });
  expect(journeyOf(anna.seat, anna.table, game.clock.now)).toBeUndefined();
});

test('while a seat has such a shot, a second fish of that kind pays in coins what its shot is worth', () => {
  const game = openWorld({ luck: 1 });
  const anna = new Guest(game.world, 'anna');
  const { chairId, multiple } = anna.seat;
  const catchIt = (type: number) => {
    const bulletId = ++lastId;
    anna.ask(GAMESERVER_FISHFIRE, { bulletId });
    return anna.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: fishes(anna, game, [type]) });
  };
  const scores = [DRILL, DRILL, EEL, 210].map((type) => catchIt(type).gameServerFishFishState[0]!.fishScore / multiple);
  expect(scores).toEqual([0, 100, 200, 200].map((shots) => shots * paybackOf(1)));
  expect(anna.heardOf(ClientCmd.KILL_FREEBULLET_FISH)).toEqual([]);
});

test.each([false, true])('a shot that is left alone ends by itself and is paid once (fired: %s)', (isFired) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const game = openWorld();
  const anna = new Guest(game.world, 'anna');
  const { multiple, chairId } = anna.seat;
  win(anna, game, DRILL);
  const bulletId = isFired ? fire(anna, DRILL) : -1;
  const before = anna.player.gold;
  vi.advanceTimersByTime(1000);
  expect(anna.player.gold).toBe(before); // the shot can still be fired
  game.clock.now += isFired ? 30_000 : 310_000;
  vi.advanceTimersByTime(1000);
  expect(anna.heardOf(DRILL_BULLET_REMOVE)).toMatchObject([{ chairId, bulletId }]);
  const [{ drillKillScore = 0 } = {}, ...more] = anna.heardOf(GAMESERVER_CATCH_FISH);
  expect([drillKillScore, more]).toEqual([anna.player.gold - before, []]);
  expect(drillKillScore).toBeGreaterThan(multiple);
  vi.advanceTimersByTime(5000);
  anna.ask(ClientCmd.GAME_LEAVE_ROOM, null);
  expect(anna.player.gold).toBe(before + drillKillScore);
});

test('a won shot that a bad line has held up behind many others flies and strikes', () => {
  const game = openWorld({ luck: 1, balances: { [ITEM.gold]: 1000 } });
  const anna = new Guest(game.world, 'anna');
  const { chairId } = anna.seat;
  win(anna, game, DRILL);
  for (let shot = 0; shot < 30; shot++) anna.ask(GAMESERVER_FISHFIRE, { bulletId: ++lastId });
  const bulletId = fire(anna, DRILL);
  const caught = anna.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: fishes(anna, game, [4]) });
  expect(caught.gameServerFishFishState).toHaveLength(1);
});

test('a won shot waits for its winner while he plays for the prize of a boss', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const game = openWorld();
  const anna = new Guest(game.world, 'anna');
  win(anna, game, EEL);
  game.clock.now += LONGEST_GAME;
  vi.advanceTimersByTime(1000);
  expect(anna.refused(GAMESERVER_FISHFIRE, { bulletId: 1, bulletType: BULLETS[EEL] })).toBeUndefined();
});

test('who loses his line before he has fired his shot is paid for it when he is back, and nobody sees it any more', () => {
  const game = openWorld();
  const [anna, ben] = [new Guest(game.world, 'anna'), new Guest(game.world, 'ben')];
  const { gold } = anna.player;
  win(anna, game, DRILL);
  for (const feature of game.world.features) feature.goodbye?.(anna.session, game.world);
  expect(anna.player.gold).toBe(gold);
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  expect(anna.player.gold).toBe(gold); // he would not see it yet
  anna.ask(ClientCmd.GAMESERVER_NOW_ENTER_ROOM, null);
  expect(anna.player.gold).toBeGreaterThan(gold);
  expect(ben.heardOf(DRILL_BULLET_REMOVE)).toMatchObject([{ chairId: anna.seat.chairId, bulletId: -1 }]);
});

test('who comes back while his shot ends hears what he owns as soon as he sees the table', () => {
  holdTimers();
  const game = openWorld();
  const anna = new Guest(game.world, 'anna');
  const { gold } = anna.player;
  win(anna, game, DRILL);
  fire(anna, DRILL);
  for (const feature of game.world.features) feature.goodbye?.(anna.session, game.world);
  anna.ask(ClientCmd.GAME_SIT_DOWN, {});
  game.clock.now += 30_000;
  vi.advanceTimersByTime(1000);
  expect(anna.player.gold).toBeGreaterThan(gold);
  anna.heard.length = 0;
  anna.ask(ClientCmd.GAMESERVER_NOW_ENTER_ROOM, null);
  expect(anna.heardOf(ClientCmd.TREASURE_UPDATE_NOTIFY)).toMatchObject([{ score: anna.player.gold }]);
});

test('a robot fires its shot, too, and whoever watches reports what it meets', () => {
  const game = openWorld({ luck: 1 });
  const { clock, world } = game;
  const anna = new Guest(world, 'anna');
  const pass = (seconds: number) => {
    for (const end = clock.now + seconds * 1000; clock.now < end; clock.now += 100) moveRobots(anna.table, world);
  };
  while (anna.table.seats.length < 2) pass(1);
  const seat = anna.table.seats.find(({ robot }) => robot)!;
  const shots = () => anna.heardOf(ClientCmd.GAMESERVER_FISHFIREOTHER).filter(({ charid }) => charid === seat.chairId);
  winShots(seat, anna.table, DRILL, seat.multiple, clock.now);
  pass(10);
  const { chairId } = seat;
  const [{ bulletId } = {}, ...more] = shots();
  expect([shots()[0]!.bulletType, more]).toEqual([BULLETS[DRILL], []]);
  const purse = seat.robot!.userScore;
  anna.ask(GAMESERVER_CATCH_FISH, { bulletId, chairId, catchFishItems: fishes(anna, game, [4]) });
  anna.ask(DRILL_BULLET_REMOVE, { bulletId, chairId, catchFishItems: [] });
  expect(seat.robot!.userScore).toBeGreaterThan(purse + 90 * seat.multiple);
  const before = shots().length;
  pass(20);
  expect(shots().length).toBeGreaterThan(before);
});
