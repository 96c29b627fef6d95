// The bosses of the glacier room: they pay what the tables promise, and no interruption of a prize game keeps anything back.
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { isKnown } from '#core/fish/looks';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { FishStateItemSchema } from '#core/proto/schema';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { catchOf } from '#server/sea/catching';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { living } from './helpers/living';
import { line } from './helpers/outside';

// types of bosses
const BEAR = 806;
const SNOWMAN = 807;
// items
const GOLD = 100001;
const POINTS = 100015;
const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, SYNC_TREASURETHIEF_MUL, GAME_LEAVE_ROOM_OTHER } = ClientCmd;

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
      const [caught] = catchOf(14, [{ mainId: 1, subId: 0, fishType: type }], cost, chance, 1);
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
      [BEAR, 13, 45, 1],
      [SNOWMAN, 8, 110, 2],
    ],
    0,
  ),
)(
  'boss %i pays its gold, and later its points, to somebody who never lifts a finger',
  async (type, goldAt, allAt, settlements) => {
    await openGame(14, [type]);
    PlayerData.decode({ isSelf: 1, score: 1000, toolsChange: [{ id: POINTS, count: 100 }] });
    const before = told();
    caught(type, OWN);
    await playTable(1);
    expect([shown(), counter(), held()]).toEqual([1000, '100', [300, 70, 0, 0]]);
    await playTable(goldAt + 6);
    expect([shown(), counter(), fireStops.any]).toEqual([1300, '100', true]);
    await playTable(allAt);
    expect([shown(), counter(), fireStops.any]).toEqual([1300, '170', false]);
    expect([held(), told() - before, onStage()]).toEqual([[0, 0, 0, 0], settlements, []]);
  },
);

test.each([
  ['zh', '1.9万'],
  ['en', '19.99K'],
] as const)('nobody reads more points than he can spend: %s', async (language, shown) => {
  await i18nMgr.setLanguage(language);
  onTestFinished(() => i18nMgr.setLanguage('zh'));
  await openGame(14);
  PlayerData.decode({ isSelf: 1, score: 1000, toolsChange: [{ id: POINTS, count: 19_999 }] });
  await playTable(0.1);
  expect(counter()).toBe(shown);
});

test.each(
  living(
    [
      [BEAR, 'ThunderBearAward'],
      [SNOWMAN, 'SnowManLottery'],
    ],
    0,
  ),
)('the game for points of boss %i follows his gold', async (type, game) => {
  await openGame(14, [type]);
  PlayerData.decode({ isSelf: 1, score: 1000 });
  caught(type, OWN);
  await playTable(1);
  for (let i = 0; i < 200 && shown() === 1000; i++) await playTable(0.2);
  const isOpen = () => !!stage.scene!.findBelow(game);
  await playTable(2.5);
  expect([shown(), isOpen()]).toEqual([1300, true]);
});

test.each(living([[BEAR], [SNOWMAN]], 0))(
  'a cut at any moment of the game for boss %i leaves every seat with what it owns',
  async (type) => {
    const chance = chanceFrom(type);
    for (let i = 0; i < 6; i++) {
      await openGame(14, [type]);
      const winner = i % 2 ? OTHER : OWN;
      caught(type, winner);
      await playTable(chance() * 45);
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
    await playTable(4);
    expect(held()).toEqual([300, 70, 300, 70]);
    line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    await playTable(50);
    expect([held(), onStage(), shown()]).toEqual([[0, 0, 0, 0], [], 1300]);
  },
);

test.runIf(areBoth)('two bosses at once: their games are played one after the other', async () => {
  await openGame(14, [BEAR, SNOWMAN]);
  caught(BEAR, OWN);
  caught(SNOWMAN, OWN, 2);
  for (let seconds = 0; seconds < 150; seconds += 5) {
    await playTable(5);
    const games = ['ThunderBearGreat', 'ThunderBearAward', 'SnowManLottery', 'excellentNode'];
    expect(games.filter((name) => stage.scene!.findBelow(name)).length).toBeLessThan(2);
  }
  expect([held(), fireStops.any]).toEqual([[0, 0, 0, 0], false]);
});
