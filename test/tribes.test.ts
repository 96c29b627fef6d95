import { beforeAll, describe, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { dealCards } from '#scenes/table/hands/hand';
import { catchOf } from '#server/sea/catching';
import { lootOf, worthOf } from '#server/sea/loot';
import { kindOf } from '#server/sea/prizeKinds';
import { HANDS } from '#server/tables/hands';
import { seededRandom } from '#ui/paint';
import { catchWith } from './helpers/bossCatch';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { living } from './helpers/living';
import { clock, line } from './helpers/outside';
import { seatOf, sent } from './helpers/table';

const { SYNC_TREASURETHIEF_MUL } = ClientCmd;
const ROOM = 15;
// types of bosses
const ORANGUTAN = 808;
const CHIEF = 809;
const GOLD = 100001;
const WARHEAD = 100007;

describe('what the tables say is what catches pay', () => {
  const rows = [
    ['the orangutan', ORANGUTAN, 0],
    ['the chief', CHIEF, 0],
    ['the goblin, without his pool', 209, 0],
    ['the strongest hand', 208, HANDS.at(-1)!.id],
  ] as const;
  test.each(living(rows))('%s', (_, fishType, cardId) => {
    const [cost, catches, chance] = [2000, 6000, seededRandom(5)];
    let [gold, things] = [0, 0];
    for (let i = 0; i < catches; i++) {
      const [{ state, loot }] = catchOf(ROOM, [{ mainId: 1, subId: 0, fishType, cardId }], cost, chance, 1) as [never];
      gold += (state as { fishScore: number }).fishScore;
      for (const { id, count } of loot as { id: number; count: number }[]) things += worthOf(id) * count;
    }
    const { mean } = kindOf(ROOM, fishType, cardId);
    const { items, share } = lootOf(ROOM, fishType, mean);
    expect(gold / catches / (mean * cost)).toBeCloseTo(1, 1);
    expect(Math.abs(things / catches / (mean * cost) - (items.length ? share : 0))).toBeLessThan(0.012);
  });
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

const there = (name: string) => !!stage.scene!.findBelow(name);
const settled = () => sent(SYNC_TREASURETHIEF_MUL).length;
const held = (chair: number) => [GOLD, WARHEAD].map((item) => heldBack.amount(chair, item));

const PRIZE_GAMES = living([
  ['the orangutan', ORANGUTAN, 'OrangutanRoller'],
  ['the chief', CHIEF, 'ChiefAward'],
]);

describe.each(PRIZE_GAMES)('%s', (_, type, game) => {
  test('plays to its end with a winner who never touches it', async () => {
    await openGame(ROOM, [type]);
    const before = settled();
    catchWith(type, OWN);
    await playTable(4);
    expect([there(game), shown(), fireStops.any]).toEqual([true, 1000, true]);
    await playTable(120);
    expect([there(game), shown(), fireStops.any, held(OWN)]).toEqual([false, 1300, false, [0, 0]]);
    expect([settled() - before, there(`countDown${type}`)]).toEqual([1, false]);
  });

  test.each([0.5, 3, 9])('a page that is hidden after %d seconds goes on with it', async (moment) => {
    await openGame(ROOM, [type]);
    catchWith(type, OWN);
    await playTable(moment);
    bus.emit(APP_HIDE);
    await clock.pass(15_000);
    bus.emit(APP_SHOW);
    await playTable(120);
    expect([shown(), fireStops.any, held(OWN)]).toEqual([1300, false, [0, 0]]);
  });

  test.each([0.5, 3, 12])('a winner who leaves after %d seconds leaves nothing behind', async (moment) => {
    await openGame(ROOM, [type]);
    catchWith(type, OTHER);
    await playTable(moment);
    expect(shown(OTHER)).toBe(500);
    line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    const next = seatOf(OTHER, 9) as AnswerFields<typeof ClientCmd.GAME_SIT_DOWN_OTHER>;
    line().tell(ClientCmd.GAME_SIT_DOWN_OTHER, next);
    await playTable(6);
    expect([shown(OTHER), shown(), held(OTHER), fireStops.any]).toEqual([500, 1000, [0, 0], false]);
  });

  test('the others are paid when its winner is done, and once', async () => {
    await openGame(ROOM, [type]);
    catchWith(type, OTHER);
    await playTable(6);
    for (let twice = 0; twice < 2; twice++) line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId: '1_0' });
    await playTable(10);
    expect([shown(OTHER), held(OTHER)]).toEqual([800, [0, 0]]);
  });
});

test.runIf(PRIZE_GAMES[1])('two bosses at once are both played and paid', async () => {
  await openGame(ROOM, [ORANGUTAN, CHIEF]);
  catchWith(ORANGUTAN, OWN);
  catchWith(CHIEF, OWN, [], 2);
  await playTable(200);
  expect([held(OWN), fireStops.any]).toEqual([[0, 0], false]);
});

test('a line that is cut during a game loses nothing: the table goes, and the balance is what the server said', async () => {
  const cuts = [
    [ORANGUTAN, 0.4],
    [CHIEF, 7.3],
    [ORANGUTAN, 13.1],
  ] as const;
  for (const [type, moment] of living(cuts, 0)) {
    await openGame(ROOM, [type]);
    catchWith(type, OWN);
    await playTable(moment);
    bus.emit(ConstantVals.GAME_NET_CUTDOWN);
    await playTable(0.5);
    await stage.show('Login');
    expect([PlayerData.getGold(), held(OWN), fireStops.any]).toEqual([1300, [0, 0], false]);
  }
});
