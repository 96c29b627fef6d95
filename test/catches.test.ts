// The server decides about every catch. Whatever happens to the fish, to the page or to the answer, each seat shows the balance
// that the server has told, but only after the player has seen the gold arrive.
import { create } from '@bufbuild/protobuf';
import { beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { type FishStateItem, FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { APP_HIDE, APP_SHOW } from '#engine/stage';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { playFrames } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { living } from './helpers/living';
import { clock, line } from './helpers/outside';
import { OWN_ID, seatOf } from './helpers/table';

const { GAMESERVER_CATCH_FISH, GAMESERVER_CATCH_FISH_OTHER, GAMESERVER_CATCH_SPE_FISH } = ClientCmd;
const { SYNC_TREASURETHIEF_MUL, GAME_SIT_DOWN_OTHER, GAMESERVER_PROPDROP, GAMESERVER_BOMB_FISH } = ClientCmd;

beforeAll(openServices);

const inSea = (id: number) => !!FishLayer.instance.getFishByMainID(id, 0);

type More = Partial<Omit<FishStateItem, '$typeName' | '$unknown'>>;

/** A fish that has been caught for 300 gold, as the server describes it. */
const state = (mainId: number, fishType: number, more: More = {}) =>
  create(FishStateItemSchema, {
    catchFishItem: { mainId, subId: 0, fishType },
    scoreType: 1,
    fishScore: 300,
    fishDeadMultiple: 30,
    fishExtraMul: 10,
    fishDeadSubMuls: [10, 20],
    ...more,
  });

/** Sends the server's answer about one caught fish, with the new balance of the seat. */
function caught(one: FishStateItem, chairId = OWN) {
  const balance = (chairId === OWN ? 1000 : 500) + 300;
  const reply = { bulletId: 1, chairId, fishscore: balance, magicStone: balance, gameServerFishFishState: [one] };
  line().tell(chairId === OWN ? GAMESERVER_CATCH_FISH : GAMESERVER_CATCH_FISH_OTHER, reply);
}

/** The winner of a prize game reports that it has ended. */
const settled = (fishId: string) => line().tell(SYNC_TREASURETHIEF_MUL, { chairId: OTHER, fishId });

const nothing = () => {};

describe('the balance of a seat shows a catch when it has been seen, and then what the server says', () => {
  const own: readonly [string, room: number, type: number, more?: More, before?: () => void][] = [
    ['an ordinary fish', 1, 87],
    ['a fish that wins a badge', 1, 52],
    ['a fish that has swum away', 1, 87, {}, () => FishLayer.instance.clearFish()],
    ['a treasure bowl', 1, 25],
    ['the octopus captain', 1, 26],
    ['the dragon king', 3, 17],
    ['the dragon king, who has swum away', 3, 17, {}, () => FishLayer.instance.clearFish()],
    ['a layer of the mermaid', 2, 14, { scoreType: 2, curShield: 1 }],
    ['the last layer of the mermaid', 2, 14, { scoreType: 2, curShield: 0 }],
    ['the thief, in magic stones', 13, 805],
    ['a layer of the snake king', 13, 803, { scoreType: 2, curShield: 1 }],
  ];
  test.each(living(own, 2))('own: %s', async (_, room, type, more = {}, before = nothing) => {
    await openGame(room, [type]);
    before();
    caught(state(1, type, more));
    await playTable(0.5);
    expect([shown(), inSea(1)]).toEqual([1000, more.scoreType === 2]);
    await playTable(40);
    expect([shown(), heldBack.amount(OWN, 100015), heldBack.amount(OWN, 100007)]).toEqual([1300, 0, 0]);
  });

  const others: readonly [string, room: number, type: number, after: number, more?: More][] = [
    ['an ordinary fish at once', 1, 87, 800],
    ['a king at once', 1, 16, 800],
    ['the dragon king when his winner is done', 3, 17, 500],
    ['a layer of the snake king at once', 13, 803, 800, { scoreType: 2 }],
    ['the snake king when his winner is done', 13, 803, 500],
    ['the snowman when his winner is done', 14, 807, 500, { addIntegral: 70 }],
  ];
  test.each(living(others, 2))('another seat: %s', async (_, room, type, after, more) => {
    await openGame(room, [type]);
    caught(state(1, type, more), OTHER);
    await playTable(12);
    expect([shown(OTHER), shown()]).toEqual([after, 1000]);
    settled('1_0');
    await playTable(6);
    expect(shown(OTHER)).toBe(800);
  });

  test('a winner who leaves takes his prize along, and the next on his chair starts with his own balance', async () => {
    await openGame(14, [807]);
    caught(state(1, 807), OTHER);
    await playTable(1);
    line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    line().tell(GAME_SIT_DOWN_OTHER, seatOf(OTHER, 9) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
    await playTable(15);
    expect([shown(OTHER), heldBack.amount(OTHER, 100001)]).toEqual([500, 0]);
  });

  test('a reply that comes twice is shown as one', async () => {
    await openGame(1, [87]);
    caught(state(1, 87));
    caught(state(1, 87));
    await playTable(8);
    expect([shown(), heldBack.amount(OWN, 100001)]).toEqual([1300, 0]);
  });

  test('while the page is hidden, fish go and the gold is there when it comes back', async () => {
    await openGame(2, [14, 87, 25]);
    caught(state(3, 25)); // its game is under way
    await playTable(0.1);
    bus.emit(APP_HIDE);
    caught(state(1, 14));
    caught(state(2, 87));
    line().tell(GAMESERVER_PROPDROP, { charid: OWN, propDrop: [{ mainid: 2, fishType: 87, dropItem: [DIAMONDS] }] });
    await clock.pass(15_000);
    expect(PlayerData.getGold()).toBe(1300);
    bus.emit(APP_SHOW);
    playFrames(0.1);
    expect([inSea(1), inSea(2), heldBack.amount(OWN, 100002)]).toEqual([false, false, 0]);
    await playTable(20);
    expect([shown(), heldBack.amount(OWN, 100001)]).toEqual([1300, 0]);
  });
});

test('a fish that takes others along is worth the sum of all, and what went into the prize pool is no gold', async () => {
  await openGame(1, [53, 87, 87]);
  const banner = vi.fn();
  bus.on(ConstantVals.PLAY_EXCELLENT, banner, banner);
  onTestFinished(() => bus.offTarget(banner));
  const catchFishItems = [state(2, 87), state(3, 87)];
  const speFishState = state(1, 53, { fishScore: 0, addToDrawPool: 50 });
  line().tell(GAMESERVER_CATCH_SPE_FISH, { bulletId: 1, chairId: OWN, fishscore: 1600, speFishState, catchFishItems });
  await playTable(0.2);
  expect(heldBack.amount(OWN, 100001)).toBe(600);
  await playTable(8);
  expect(banner.mock.calls).toEqual([[650]]);
  expect([shown(), [1, 2, 3].some(inSea)]).toEqual([1600, false]);
  line().tell(GAMESERVER_CATCH_SPE_FISH, { bulletId: 2, chairId: OWN, fishscore: 1600 }); // the shot has missed
  await playTable(3);
  expect(banner).toHaveBeenCalledOnce();
});

test('in the contest of all players, the badge of a catch counts its multiple, as its coins do', async () => {
  await openGame(9, [32]);
  const badge = vi.fn();
  bus.on(ConstantVals.SHOW_TURNTABLE1, badge, badge);
  caught(state(1, 32, { addToDrawPool: 5 }));
  await playTable(0.1);
  bus.offTarget(badge);
  expect(badge.mock.calls.map(([, won]) => won)).toEqual([35]);
});

test('the tour goes on with the first catch, and not with a miss', async () => {
  await openGame(1, [87]);
  PlayerData.setGuideData({ id: 5 });
  const step = vi.fn();
  bus.on(ConstantVals.GUIDE_EVENT, step, step);
  line().tell(GAMESERVER_CATCH_FISH, { bulletId: 1, chairId: OWN, fishscore: 1000 });
  await playTable(1);
  expect(step).not.toHaveBeenCalled();
  caught(state(1, 87));
  await playTable(1);
  expect(step).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 5 }));
  bus.offTarget(step);
  PlayerData.setGuideData({ id: -1 });
});

// ── things that fall ──

const DIAMOND = 100002;
const POINTS = 100015;
const DIAMONDS = { itmeId: DIAMOND, count: 3 };

test.each([
  ['diamonds', 1, 87, DIAMONDS, 0],
  ['a heap of diamonds', 1, 87, { itmeId: DIAMOND, count: 500 }, 0],
  ['what the big piranha promises', 4, 3, DIAMONDS, 0],
  ['more than the big piranha can throw', 4, 3, { itmeId: DIAMOND, count: 500 }, 480],
  ['what comes again with the award for a boss', 12, 802, DIAMONDS, 3],
  ['points that nobody shows here', 1, 87, { itmeId: POINTS, count: 20 }, 20],
])('a fish lets fall %s: the own balance has it as soon as it has landed', async (_, room, fishType, drop, atOnce) => {
  await openGame(room, [87]);
  const { itmeId: id, count } = drop;
  const tr = { score: 1000, isSelf: 1, uid: OWN_ID, toolsChange: [{ id, count }] };
  const propDrop = [{ mainid: 1, fishType, dropItem: [drop] }];
  line().tell(GAMESERVER_PROPDROP, { charid: OWN, propDrop, tr });
  line().tell(GAMESERVER_PROPDROP, { charid: OTHER, propDrop }); // a neighbour wins the same: that changes nothing here
  const seen = () => PlayerData.getItemByKey(id) - heldBack.amount(OWN, id);
  await playTable(1);
  expect(seen()).toBe(atOnce);
  await playTable(10);
  expect(seen()).toBe(count);
});

// ── bombs ──

test.each([
  ['there', nothing],
  ['gone', () => FishLayer.instance.clearFish()],
])('a warhead pays, whether its fish is still %s or not', async (_, before) => {
  await openGame(1, [52]);
  before();
  line().tell(GAMESERVER_BOMB_FISH, { chairId: OWN, fishscore: 1300, gameServerFishFishState: state(1, 52) });
  await playTable(8);
  expect([shown(), inSea(1), heldBack.amount(OWN, 100001)]).toEqual([1300, false, 0]);
});

test('a nuclear bomb pays once for all that it hits, prize fish among them', async () => {
  await openGame(1, [87, 26]);
  const [speFishState, other] = [state(1, 87), state(2, 26)];
  const flight = vi.fn();
  bus.on(ConstantVals.COLLECT_GOLD_TO_BATTERY, flight, flight);
  const bomb = { bulletId: -110, chairId: OWN, fishscore: 1600, nuclearScore: 600, bombx: 500, bomby: 300 };
  line().tell(GAMESERVER_CATCH_SPE_FISH, { ...bomb, speFishState, catchFishItems: [other] });
  await playTable(2.5);
  expect([shown(), inSea(1), inSea(2)]).toEqual([1000, false, false]);
  await playTable(12);
  bus.offTarget(flight);
  expect([shown(), heldBack.amount(OWN, 100001), flight.mock.calls.length]).toEqual([1600, 0, 1]);
});
