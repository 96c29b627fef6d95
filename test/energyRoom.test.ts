// The bosses of the energy room: what their games show is what the server has drawn, and whenever a game is cut short, all
// seats end up with what the server says.
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeAll, describe, expect, test } from 'vitest';
import { kindOf, layerOf } from '../server/sea/prizeKinds';
import { bus } from '../src/engine/events';
import { APP_HIDE, APP_SHOW, stage } from '../src/engine/stage';
import { zIndexs } from '../src/fish/fishOfRooms';
import { heldBack } from '../src/player/heldBack';
import { ClientCmd } from '../src/proto/ClientCmd';
import { FishStateItemSchema } from '../src/proto/schema';
import { slotsFor } from '../src/table/bosses/egyptQueen/EgyptTurntable';
import { generateDecimals, OUTER } from '../src/table/bosses/snakeKing/SnakeKingRoller';
import { totals } from '../src/table/bosses/thief/FishThiefAward';
import { fireStops } from '../src/table/fireStops';
import { OTHER, OWN, openGame, openServices, play, shown } from './gameScene';
import { Guest, openWorld } from './gameServer';
import { line } from './outside';

const [SNAKE, QUEEN, THIEF] = [803, 804, 805];
const ROOM = 13;

/** Chance that repeats itself. */
function dice(seed = 7) {
  let state = seed;
  return () => (state = (state * 16807) % 2147483647) / 2147483647;
}

describe('a thousand catches pay what the board promises, and the game comes to the same sum:', () => {
  const chance = dice();
  const draws = (type: number) => Array.from({ length: 1000 }, () => kindOf(ROOM, type).draw(chance));
  const board = (type: number) => zIndexs[ROOM]![type]![0].split('-').map(Number) as [number, number];
  const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, one) => sum + one, 0);

  function expectMean(type: number, multiples: readonly number[]) {
    const { mean } = kindOf(ROOM, type);
    expect(Math.abs(sumOf(multiples) / multiples.length / mean - 1)).toBeLessThan(0.06);
  }

  test('the queen', () => {
    const [low, high] = board(QUEEN);
    const all = draws(QUEEN);
    for (const { fishDeadMultiple: total, fishDeadSubMuls: parts = [], fishExtraMul: extra } of all) {
      expect(total >= low && total <= high).toBe(true);
      expect(sumOf(parts) * (extra || 1)).toBe(total);
      const slots = slotsFor(parts);
      expect([new Set(slots).size, parts.every((part) => slots.includes(part))]).toEqual([10, true]);
    }
    expectMean(
      QUEEN,
      all.map(({ fishDeadMultiple }) => fishDeadMultiple),
    );
    expect(all.filter(({ fishExtraMul }) => fishExtraMul).length).toBeGreaterThan(100);
  });

  test('the thief', () => {
    const [low, high] = board(THIEF);
    const all = draws(THIEF);
    for (const { fishDeadMultiple: total, speMuls = [] } of all) {
      expect(total >= low && total <= high).toBe(true);
      expect([speMuls.length, totals(speMuls).at(-1)]).toEqual([5, total]);
    }
    expectMean(
      THIEF,
      all.map(({ fishDeadMultiple }) => fishDeadMultiple),
    );
  });

  test('the snake king, with the skins that are paid before', () => {
    const [low, high] = board(SNAKE);
    const all = draws(SNAKE);
    for (const { fishDeadMultiple: total, fishExtraMul: outer = 0 } of all) {
      const inner = Number((total / outer).toFixed(1));
      expect([OUTER.includes(outer), generateDecimals(inner).includes(inner)]).toEqual([true, true]);
      expect(Math.round(outer * inner)).toBe(total);
      const skins = [layerOf(SNAKE), layerOf(SNAKE)].map((layer) => layer.draw(chance).fishDeadMultiple);
      expect(total >= low && total + sumOf(skins) <= high).toBe(true);
    }
    expectMean(
      SNAKE,
      all.map(({ fishDeadMultiple }) => fishDeadMultiple),
    );
  });
});

test('the double coin doubles what lies open before it, and nothing after', () => {
  const coins = (double: number) => [10, 20, 30, 40, 50].map((mul, i) => ({ mul, color: i === double ? 1 : 2 }));
  expect([-1, 0, 2, 4].map((double) => totals(coins(double)))).toEqual([
    [10, 30, 60, 100, 150],
    [10, 30, 60, 100, 150],
    [10, 30, 90, 130, 180],
    [10, 30, 60, 100, 250],
  ]);
});

test('no step of the cannon leads to a multiple that it cannot fire: this room shows no locks', () => {
  const { world, clock } = openWorld({ cannon: 500, balances: { 100023: 1_000_000 } });
  const anna = new Guest(world, 'anna', ROOM);
  for (let i = 0; i < 40; i++) {
    clock.now += 1000;
    anna.ask(ClientCmd.CHANGE_SECONDCANNON_MUL, { addCannon: i < 30 });
    expect(anna.refused(ClientCmd.GAMESERVER_FISHFIRE, { bulletId: i })).toBeUndefined();
  }
});

// ── at the table ──

beforeAll(openServices);

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, GAME_LEAVE_ROOM_OTHER } = ClientCmd;

const PRIZES: Readonly<Record<number, MessageInitShape<typeof FishStateItemSchema>>> = {
  [SNAKE]: { fishDeadMultiple: 1000, fishExtraMul: 400 },
  [QUEEN]: { fishDeadMultiple: 1200, fishExtraMul: 2, fishDeadSubMuls: [100, 200, 300] },
  [THIEF]: {
    fishDeadMultiple: 180,
    speMuls: [10, 20, 30, 40, 50].map((mul, i) => ({ mul, color: i === 2 ? 1 : 3 })),
  },
};

function caught(mainId: number, fishType: number, chairId: number, balance: number) {
  const one = create(FishStateItemSchema, {
    catchFishItem: { mainId, subId: 0, fishType },
    scoreType: 1,
    fishScore: 300,
    ...(PRIZES[fishType] as object),
  });
  const reply = { bulletId: 1, chairId, fishscore: balance, magicStone: balance, gameServerFishFishState: [one] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
}

/** Nothing is held back, and the cannon fires. */
const isClear = () => [heldBack.amount(OWN, 100023), heldBack.amount(OTHER, 100023), fireStops.any];

describe.each([
  ['queen', QUEEN, 45],
  ['thief', THIEF, 75],
  ['snake king', SNAKE, 30],
])('the prize of the %s', (_, type, longest) => {
  test('waits for its game, and is in the balance once it is over', async () => {
    await openGame(ROOM, [type]);
    caught(1, type, OWN, 1300);
    await play(6);
    expect([shown(), fireStops.any, !!stage.scene!.findBelow('excellentNode')]).toEqual([1000, true, false]);
    await play(longest);
    expect([shown(), ...isClear()]).toEqual([1300, 0, 0, false]);
  });

  test.each([0.3, 3.4, 7.7, 13.1])(
    'is not lost when the player leaves the table %d seconds after the catch',
    async (moment) => {
      await openGame(ROOM, [type]);
      caught(1, type, OWN, 1300);
      await play(moment);
      await openGame(ROOM, [], { gold: 1300 });
      expect([shown(), ...isClear()]).toEqual([1300, 0, 0, false]);
    },
  );

  test('of another seat ends with its player', async () => {
    await openGame(ROOM, [type]);
    caught(1, type, OTHER, 800);
    await play(5);
    expect([shown(OTHER), fireStops.any]).toEqual([500, false]);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    await play(12);
    expect([shown(), ...isClear()]).toEqual([1000, 0, 0, false]);
  });
});

test('two games of the own seat are played one after the other, across a hidden page, and each is paid once', async () => {
  await openGame(ROOM, [QUEEN, THIEF]);
  caught(1, QUEEN, OWN, 1300);
  caught(2, THIEF, OWN, 1600);
  await play(8);
  const panels = ['EgyptTurntable', 'FishThiefAward'].map((name) => !!stage.scene!.findBelow(name));
  expect(panels.filter(Boolean)).toHaveLength(1);
  bus.emit(APP_HIDE);
  bus.emit(APP_SHOW);
  await play(120);
  expect([shown(), ...isClear()]).toEqual([1600, 0, 0, false]);
});
