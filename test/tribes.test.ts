// The bosses of the tribes: what the tables promise is what they pay, and whatever happens during their games, each seat ends
// with what the server says, its cannon free and the sea as it was.
import { create } from '@bufbuild/protobuf';
import { beforeAll, describe, expect, test } from 'vitest';
import { strike } from '../server/sea/catching';
import { POOL_SHARE, partWon } from '../server/sea/goblinPool';
import { lootOf, worthOf } from '../server/sea/loot';
import { kindOf } from '../server/sea/prizeKinds';
import { HANDS } from '../server/tables/hands';
import { ConstantVals } from '../src/base/ConstantVals';
import { bus } from '../src/engine/events';
import { APP_HIDE, APP_SHOW, stage } from '../src/engine/stage';
import { heldBack } from '../src/player/heldBack';
import { PlayerData } from '../src/player/PlayerData';
import { ClientCmd } from '../src/proto/ClientCmd';
import type { AnswerFields } from '../src/proto/messages';
import { FishStateItemSchema, ToolItemSchema } from '../src/proto/schema';
import { piecesOf } from '../src/table/bosses/chief/chiefPrizes';
import { fireStops } from '../src/table/fireStops';
import { dealCards } from '../src/table/hands/hand';
import { FishLayer } from '../src/table/sea/FishLayer';
import { seededRandom } from '../src/ui/paint';
import { OTHER, OWN, openGame, openServices, play, shown } from './gameScene';
import { clock, line } from './outside';
import { seatOf, sent } from './table';

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, SYNC_TREASURETHIEF_MUL } = ClientCmd;
const ROOM = 15;
const [ORANGUTAN, CHIEF, GOBLIN, FLOWER] = [808, 809, 209, 207];
const [GOLD, WARHEAD] = [100001, 100007];

describe('what the tables say is what catches pay', () => {
  test.each([
    ['the orangutan', ORANGUTAN],
    ['the chief', CHIEF],
    ['the goblin, without his pool', GOBLIN],
    ['the strongest hand', 208, HANDS.at(-1)!.id],
  ])('%s', (_, fishType, cardId = 0) => {
    const [cost, catches, chance] = [2000, 6000, seededRandom(5)];
    let [gold, things] = [0, 0];
    for (let i = 0; i < catches; i++) {
      const [{ state, loot }] = strike(ROOM, [{ mainId: 1, subId: 0, fishType, cardId }], cost, chance, 1) as [never];
      gold += (state as { fishScore: number }).fishScore;
      for (const { id, count } of loot as { id: number; count: number }[]) things += worthOf(id) * count;
    }
    const { mean } = kindOf(ROOM, fishType, cardId);
    const { items, share } = lootOf(ROOM, fishType, mean);
    expect(gold / catches / (mean * cost)).toBeCloseTo(1, 1);
    expect(Math.abs(things / catches / (mean * cost) - (items.length ? share : 0))).toBeLessThan(0.012);
  });

  test('the pool, however full it is', () => {
    for (const pool of [110_000_000, 900_000_000]) {
      const [draws, dearest] = [2_000_000, 10_000];
      let won = 0;
      // every chance once, so that the rarest part counts as it should
      for (let i = 0; i < draws; i++) won += (pool * partWon(pool, 40, i / draws)) / draws;
      expect(won / (40 * dearest)).toBeCloseTo(POOL_SHARE, 2);
    }
  });
});

test('the gallery shows at most seven pieces, which are together what was won', () => {
  for (const [things, gold] of [
    [[], 2500],
    [[{ id: WARHEAD, count: 1 }], 1500],
    [[{ id: WARHEAD, count: 9 }], 8_000_000],
    [[5, 6, 7, 8, 93, 94].map((id) => ({ id: 100000 + id, count: 3 })), 2000],
  ] as const) {
    const pieces = piecesOf(things, gold);
    expect(pieces.length).toBeLessThanOrEqual(7);
    expect(pieces.every(({ count }) => count > 0)).toBe(true);
    const sum = (item: number) => pieces.reduce((all, { id, count }) => all + (id === item ? count : 0), 0);
    expect([sum(GOLD), ...things.map(({ id }) => sum(id))]).toEqual([gold, ...things.map(({ count }) => count)]);
  }
});

test('every card of the table is dealt as the hand that it is called', () => {
  for (const hand of HANDS) {
    const cards = dealCards(hand, hand.id);
    const suits = new Set(cards.map(({ color }) => color)).size;
    expect(suits, hand.cardName).toBe(hand.cardType === 4 || hand.cardType === 5 ? 1 : 3);
    expect(cards.map(({ number }) => 'SJQKA'[number]).sort()).toEqual([...hand.cardName].sort());
    expect(cards.map(({ site }) => site)).toEqual([0, 1, 2]);
  }
});

// ── at the table ──

beforeAll(openServices);

/** Caught for 300, with a warhead; the server has counted it already. */
function caught(fishType: number, chairId: number, things = [{ id: WARHEAD, count: 2 }], mainId = 1) {
  const dropItems = things.map((thing) => create(ToolItemSchema, thing));
  const catchFishItem = { mainId, subId: 0, fishType };
  const won = { fishScore: 300, fishDeadMultiple: 1234, addIntegral: 10, fishExtraMul: 20 };
  const state = create(FishStateItemSchema, { catchFishItem, scoreType: 1, ...won, dropItems });
  const fishscore = (chairId === OWN ? 1000 : 500) + 300;
  const cmd = chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER;
  line().tell(cmd, { bulletId: 1, chairId, fishscore, gameServerFishFishState: [state] });
}

const there = (name: string) => !!stage.scene!.findBelow(name);
const settled = () => sent(SYNC_TREASURETHIEF_MUL).length;
const held = (chair: number) => [GOLD, WARHEAD].map((item) => heldBack.amount(chair, item));

describe.each([
  ['the orangutan', ORANGUTAN, 'OrangutanRoller'],
  ['the chief', CHIEF, 'chiefAward'],
])('%s', (_, type, game) => {
  test('plays to its end with a winner who never touches it', async () => {
    await openGame(ROOM, [type]);
    const before = settled();
    caught(type, OWN);
    await play(4);
    expect([there(game), shown(), fireStops.any]).toEqual([true, 1000, true]);
    await play(120);
    expect([there(game), shown(), fireStops.any, held(OWN)]).toEqual([false, 1300, false, [0, 0]]);
    expect([settled() - before, there('MRYCountDown')]).toEqual([1, false]);
  });

  test.each([0.5, 3, 9])('a page that is hidden after %d seconds goes on with it', async (moment) => {
    await openGame(ROOM, [type]);
    caught(type, OWN);
    await play(moment);
    bus.emit(APP_HIDE);
    await clock.pass(15_000);
    bus.emit(APP_SHOW);
    await play(120);
    expect([shown(), fireStops.any, held(OWN)]).toEqual([1300, false, [0, 0]]);
  });

  test.each([0.5, 3, 12])('a winner who leaves after %d seconds leaves nothing behind', async (moment) => {
    await openGame(ROOM, [type]);
    caught(type, OTHER);
    await play(moment);
    expect(shown(OTHER)).toBe(500);
    line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    const next = seatOf(OTHER, 9) as AnswerFields<typeof ClientCmd.GAME_SIT_DOWN_OTHER>;
    line().tell(ClientCmd.GAME_SIT_DOWN_OTHER, next);
    await play(6);
    expect([shown(OTHER), shown(), held(OTHER), fireStops.any]).toEqual([500, 1000, [0, 0], false]);
  });

  test('the others are paid when its winner is done, and once', async () => {
    await openGame(ROOM, [type]);
    caught(type, OTHER);
    await play(6);
    for (let twice = 0; twice < 2; twice++) line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' });
    await play(10);
    expect([shown(OTHER), held(OTHER)]).toEqual([800, [0, 0]]);
  });
});

test('two bosses at once are both played and paid', async () => {
  await openGame(ROOM, [ORANGUTAN, CHIEF]);
  caught(ORANGUTAN, OWN);
  caught(CHIEF, OWN, [], 2);
  await play(200);
  expect([held(OWN), fireStops.any]).toEqual([[0, 0], false]);
});

test.each([
  ['nothing from his pool', [], 1300],
  ['a part of his pool', [{ id: GOLD, count: 5000 }], 1300],
])('the goblin pays %s, and the pool is seen again', async (_, things, balance) => {
  await openGame(ROOM, [GOBLIN]);
  await play(1);
  expect(stage.scene!.findBelow('goblinPanel')?.active).toBe(false);
  caught(GOBLIN, OWN, things);
  await play(14);
  expect([shown(), held(OWN), fireStops.any]).toEqual([balance, [0, 0], false]);
  expect(stage.scene!.findBelow('goblinPanel')?.active).toBe(true);
  line().tell(ClientCmd.SYNC_GOBLIN_POOLSCORE, { poolScore: 123_456_789 });
  await play(4);
  const label = stage.scene!.findBelow('goblinPanel')!.findBelow('awardLabel') as unknown as { text: string };
  expect(label.text).toBe('123456789');
});

test('the flower shows its cards at any seat, and leaves nothing', async () => {
  await openGame(ROOM, [FLOWER, 208]);
  FishLayer.instance.fishArray.forEach((node) => {
    const record = (node.components.find((one) => 'fishData' in one) as unknown as { fishData: { cardId: number } })
      .fishData;
    record.cardId = 12;
  });
  caught(FLOWER, OWN, []);
  caught(208, OTHER, [], 2);
  await play(1);
  expect(there('BombardGoldenFlower')).toBe(true);
  await play(12);
  expect([there('BombardGoldenFlower'), shown(), shown(OTHER)]).toEqual([false, 1300, 800]);
});

test('the chief brings his sea and takes it along when he leaves alive', async () => {
  await openGame(ROOM, [CHIEF]);
  const codes: number[] = [];
  bus.on(ConstantVals.CHANGE_GAME_BG, (code: number) => void codes.push(code), codes);
  const [chief] = FishLayer.instance.fishArray;
  FishLayer.instance.fishEnd(chief!);
  await play(3);
  bus.offTarget(codes);
  expect([codes, there('MRYCountDown'), FishLayer.instance.fishArray.length]).toEqual([[-5], false, 0]);
  expect([FishLayer.instance.isPlayBossBgm, fireStops.any]).toEqual([false, false]);
});

test('a line that is cut during a game loses nothing: the table goes, and the balance is what the server said', async () => {
  for (const [type, moment] of [
    [ORANGUTAN, 0.4],
    [CHIEF, 7.3],
    [ORANGUTAN, 13.1],
  ] as const) {
    await openGame(ROOM, [type]);
    caught(type, OWN);
    await play(moment);
    bus.emit(ConstantVals.GAME_NET_CUTDOWN);
    await play(0.5);
    await stage.show('Login');
    expect([PlayerData.getGold(), held(OWN), fireStops.any]).toEqual([1300, [0, 0], false]);
  }
});
