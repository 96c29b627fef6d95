// The bosses of the glacier room: they pay what the tables promise, and no interruption of a prize game keeps anything back.
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { isKnown } from '#core/fish/looks';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { Standing } from '#scenes/table/effects/places';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { strike } from '#server/sea/catching';
import { pass } from './engine/stage';
import { OTHER, OWN, openGame, openServices, play, shown } from './helpers/gameScene';
import { living } from './helpers/living';
import { line } from './helpers/outside';

// types of bosses
const BEAR = 806;
const SNOWMAN = 807;
// items
const GOLD = 100001;
const POINTS = 100015;
const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, SYNC_TREASURETHIEF_MUL, GAME_LEAVE_ROOM_OTHER } = ClientCmd;
const { SHOW_TURNTABLE1 } = ConstantVals;

beforeAll(openServices);
afterEach(() => void vi.restoreAllMocks());

/** Random numbers that are the same in each run. */
function chanceFrom(seed: number) {
  let state = seed;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

// ── what is won ──

test.each(
  living(
    [
      [BEAR, 800, 1500],
      [SNOWMAN, 3000, 5000],
    ],
    0,
  ),
)(
  'a thousand catches of boss %i pay what the tables say: %i to %i times, and a tenth of that in points',
  (type, low, high) => {
    const [cost, pointIsWorth, chance] = [100, 50, chanceFrom(5)];
    let [gold, points] = [0, 0];
    for (let i = 0; i < 1000; i++) {
      const [caught] = strike(14, [{ mainId: 1, subId: 0, fishType: type }], cost, chance, 1);
      const { fishScore, fishDeadMultiple, addIntegral = 0 } = create(FishStateItemSchema, caught!.state);
      expect(fishScore).toBe(fishDeadMultiple! * cost);
      expect(fishDeadMultiple! >= low && fishDeadMultiple! <= high).toBe(true);
      expect([addIntegral % 10, addIntegral >= 70]).toEqual([0, true]); // points for every card
      expect(caught!.loot).toEqual([{ id: POINTS, count: addIntegral }]);
      gold += fishScore!;
      points += addIntegral;
    }
    expect(gold / 1000 / cost / ((low + high) / 2)).toBeCloseTo(1, 1);
    expect((points * pointIsWorth) / gold).toBeCloseTo(0.1, 2);
  },
);

// ── how it is seen ──

/** Tells the game that a seat has caught the boss, for 300 gold and 70 points. */
function caught(type: number, chairId: number, mainId = 1) {
  const state = create(FishStateItemSchema, {
    catchFishItem: { mainId, subId: 0, fishType: type },
    scoreType: 1,
    fishScore: 300,
    fishDeadMultiple: 30,
    addIntegral: 70,
  });
  const fishscore = (chairId === OWN ? 1000 : 500) + 300;
  const reply = { bulletId: 1, chairId, fishscore, gameServerFishFishState: [state] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
  if (chairId === OWN) PlayerData.decode({ isSelf: 1, score: fishscore, toolsChange: [{ id: POINTS, count: 170 }] });
}

const told = () => line().commands.filter((cmd) => cmd === SYNC_TREASURETHIEF_MUL).length;
const held = () => [OWN, OTHER].flatMap((chair) => [GOLD, POINTS].map((item) => heldBack.amount(chair, item)));
const counter = () => (stage.scene!.findBelow('PointsCounter')!.findBelow('numLabel') as Label).text;
/** The nodes above the sea, except for two that always stay. */
const onStage = () =>
  stage
    .scene!.findBelow('effectLayer')!
    .children.map(({ name }) => name)
    .filter((name) => !/^effectNode/.test(name));

test.each(
  living(
    [
      [BEAR, 1],
      [SNOWMAN, 2],
    ],
    0,
  ),
)('boss %i pays its gold and its points to somebody who never lifts a finger', async (type, settlements) => {
  await openGame(14, [type]);
  PlayerData.decode({ isSelf: 1, score: 1000, toolsChange: [{ id: POINTS, count: 100 }] });
  const before = told();
  caught(type, OWN);
  await play(1);
  expect([shown(), counter(), held()]).toEqual([1000, '100', [300, 70, 0, 0]]);
  await play(60);
  expect([shown(), counter(), fireStops.any]).toEqual([1300, '170', false]);
  expect([held(), told() - before, onStage()]).toEqual([[0, 0, 0, 0], settlements, []]);
});

test.each(
  living(
    [
      [BEAR, 'ThunderBearGreat', 'ThunderBearAward'],
      [SNOWMAN, 'GreatWin', 'SnowManLottery'],
    ],
    0,
  ),
)(
  'whoever has beaten boss %i goes straight from his sum to the game for points, in the dark, and is paid after that',
  async (type, sum, game) => {
    await openGame(14, [type]);
    PlayerData.decode({ isSelf: 1, score: 1000 });
    caught(type, OWN);
    const isOpen = (name: string) => !!stage.scene!.findBelow(name);
    for (let i = 0; i < 100 && !isOpen(sum); i++) await play(0.2);
    await play(1);
    pass(0.8, 0.8); // on a slow device, some frames take long
    for (let i = 0; i < 100 && isOpen(sum); i++) await play(0.2);
    expect([shown(), Spotlight.instance!.isPlayers]).toEqual([1000, true]);
    await play(0.2);
    expect([isOpen(game), shown(), fireStops.any]).toEqual([true, 1000, true]);
    for (let i = 0; i < 150 && isOpen(game); i++) await play(0.2);
    await play(3);
    expect([isOpen(game), shown(), fireStops.any]).toEqual([false, 1300, false]);
  },
);

test.each(living([[BEAR], [SNOWMAN]], 0))(
  'a cut at any moment of the game for boss %i leaves every seat with what it owns',
  async (type) => {
    const chance = chanceFrom(type);
    for (let i = 0; i < 6; i++) {
      await openGame(14, [type]);
      const winner = i % 2 ? OTHER : OWN;
      caught(type, winner);
      await play(chance() * 45);
      await openGame(14, [], { gold: winner === OWN ? 1300 : 1000 });
      expect([shown(), shown(OTHER), held(), fireStops.any]).toEqual([
        winner === OWN ? 1300 : 1000,
        500,
        [0, 0, 0, 0],
        false,
      ]);
    }
  },
);

const areBoth = isKnown(BEAR) && isKnown(SNOWMAN);

test.runIf(areBoth)(
  'another seat that leaves in the middle of its game takes its sign along, and its rival plays on',
  async () => {
    await openGame(14, [BEAR, SNOWMAN]);
    caught(SNOWMAN, OTHER, 2);
    caught(BEAR, OWN);
    caught(BEAR, OWN); // the same message again
    await play(4);
    expect(held()).toEqual([300, 70, 300, 70]);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    await play(50);
    expect([held(), onStage(), shown()]).toEqual([[0, 0, 0, 0], [], 1300]);
  },
);

test.runIf(areBoth)('behind a prize game, nothing is written about the boss of a neighbour', async () => {
  await openGame(14, [BEAR, SNOWMAN]);
  caught(SNOWMAN, OWN, 2);
  for (let i = 0; i < 100 && !stage.scene!.findBelow('SnowManLottery'); i++) await play(0.2);
  caught(BEAR, OTHER);
  await play(0.5);
  expect(!!Spotlight.instance!.node.getBelow(Standing)).toBe(false);
});

test.runIf(isKnown(BEAR))(
  "a neighbour's points are told with his gold, as soon as he has caught the boss",
  async () => {
    await openGame(14, [BEAR, BEAR]);
    const told: unknown[] = [];
    const tell = (...[, won, , , , beside]: unknown[]) => void told.push([won, beside]);
    bus.on(SHOW_TURNTABLE1, tell);
    onTestFinished(() => bus.off(SHOW_TURNTABLE1, tell));
    const prize = [300, '+70商店积分'];
    caught(BEAR, OTHER);
    await play(2);
    expect(told).toEqual([prize]);
    await play(10);
    caught(BEAR, OTHER, 2); // he still plays for the points of the first one
    await play(6);
    for (const fishId of ['1_0', '2_0']) line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId });
    await play(2);
    expect(told).toEqual([prize, prize]);
  },
);

test.runIf(areBoth)('two bosses at once: their games are played one after the other', async () => {
  await openGame(14, [BEAR, SNOWMAN]);
  caught(BEAR, OWN);
  caught(SNOWMAN, OWN, 2);
  for (let seconds = 0; seconds < 150; seconds += 5) {
    await play(5);
    const games = ['ThunderBearGreat', 'ThunderBearAward', 'SnowManLottery', 'excellentNode'];
    expect(games.filter((name) => stage.scene!.findBelow(name)).length).toBeLessThan(2);
  }
  expect([held(), fireStops.any]).toEqual([[0, 0, 0, 0], false]);
});
