// The server decides about every catch. Whatever happens to the fish, to the page or to the answer, each seat shows the balance
// that the server has told, but only after the player has seen the gold arrive.
import { create } from '@bufbuild/protobuf';
import { beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { BARS_REACH } from '#core/fish/openField';
import { TableConfig } from '#core/fish/TableConfig';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { AnswerFields } from '#core/proto/messages';
import { type FishStateItem, FishStateItemSchema } from '#core/proto/schema';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { Sprite } from '#engine/sprite';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { Badge } from '#scenes/table/effects/Badge';
import { badgeAt, SLOT } from '#scenes/table/effects/badges';
import { EffectLayer } from '#scenes/table/effects/EffectLayer';
import { boxOf, overlaps } from '#scenes/table/effects/places';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { Fish } from '#scenes/table/sea/Fish';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { FishTrack } from '#scenes/table/sea/FishTrack';
import { FishUtil } from '#scenes/table/sea/FishUtil';
import { burstOn } from '#scenes/table/sea/fireworks';
import { Spotlight } from '#scenes/table/sea/Spotlight';
import { playerAt } from '#scenes/table/seats/playerAt';
import { livingIn, pictureOf } from '#ui';
import { pass } from './engine/stage';
import { OTHER, OWN, openGame, openServices, play, shown } from './helpers/gameScene';
import { living } from './helpers/living';
import { clock, line } from './helpers/outside';
import { fish, push } from './helpers/seaSeat';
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
    await play(0.5);
    expect([shown(), inSea(1)]).toEqual([1000, more.scoreType === 2]);
    await play(40);
    expect([shown(), heldBack.amount(OWN, 100015), heldBack.amount(OWN, 100007)]).toEqual([1300, 0, 0]);
  });

  const others: readonly [string, room: number, type: number, after: number, more?: More][] = [
    ['an ordinary fish at once', 1, 87, 800],
    ['the dragon king when his winner is done', 3, 17, 500],
    ['a layer of the snake king at once', 13, 803, 800, { scoreType: 2 }],
    ['the snake king when his winner is done', 13, 803, 500],
    ['the snowman when his winner is done', 14, 807, 500, { addIntegral: 70 }],
  ];
  test.each(living(others, 2))('another seat: %s', async (_, room, type, after, more) => {
    await openGame(room, [type]);
    caught(state(1, type, more), OTHER);
    await play(12);
    expect([shown(OTHER), shown()]).toEqual([after, 1000]);
    for (const _game of [1, 2]) settled('1_0'); // nobody has more, and his gold comes after the last one
    await play(15);
    expect(shown(OTHER)).toBe(800);
  });

  test('another seat: a king when his coins have landed', async () => {
    await openGame(1, [16]);
    caught(state(1, 16), OTHER);
    await play(1);
    expect(shown(OTHER)).toBe(500);
    await play(8);
    expect(shown(OTHER)).toBe(800);
  });

  test('a winner who leaves takes his prize along, and the next on his chair starts with his own balance', async () => {
    await openGame(14, [807]);
    caught(state(1, 807), OTHER);
    await play(1);
    line().tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, { chairid: OTHER, userId: OTHER + 100 });
    line().tell(GAME_SIT_DOWN_OTHER, seatOf(OTHER, 9) as AnswerFields<typeof GAME_SIT_DOWN_OTHER>);
    await play(15);
    expect([shown(OTHER), heldBack.amount(OTHER, 100001)]).toEqual([500, 0]);
  });

  test('a reply that comes twice is shown as one', async () => {
    await openGame(1, [87]);
    caught(state(1, 87));
    caught(state(1, 87));
    await play(8);
    expect([shown(), heldBack.amount(OWN, 100001)]).toEqual([1300, 0]);
  });

  test('while the page is hidden, fish go and the gold is there when it comes back', async () => {
    await openGame(2, [14, 87, 25]);
    caught(state(3, 25)); // its game is under way
    await play(0.1);
    bus.emit(APP_HIDE);
    caught(state(1, 14));
    caught(state(2, 87));
    line().tell(GAMESERVER_PROPDROP, { charid: OWN, propDrop: [{ mainid: 2, fishType: 87, dropItem: [DIAMONDS] }] });
    await clock.pass(15_000);
    expect(PlayerData.getGold()).toBe(1300);
    bus.emit(APP_SHOW);
    pass(0.1);
    expect([inSea(1), inSea(2), heldBack.amount(OWN, 100002)]).toEqual([false, false, 0]);
    await play(20);
    expect([shown(), heldBack.amount(OWN, 100001)]).toEqual([1300, 0]);
  });
});

test('a fish that takes others along is worth the sum of all, and what went into the prize pool is no gold', async () => {
  await openGame(1, [53, 87, 87]);
  const sum = vi.fn();
  bus.on('CHAIN_PAID', (_type, _place, paid) => sum(paid), sum);
  onTestFinished(() => bus.offTarget(sum));
  const catchFishItems = [state(2, 87), state(3, 87)];
  const speFishState = state(1, 53, { fishScore: 0, addToDrawPool: 50 });
  line().tell(GAMESERVER_CATCH_SPE_FISH, { bulletId: 1, chairId: OWN, fishscore: 1600, speFishState, catchFishItems });
  await play(0.2);
  expect(heldBack.amount(OWN, 100001)).toBe(600);
  await play(8);
  expect(sum.mock.calls).toEqual([[650]]);
  expect([shown(), [1, 2, 3].some(inSea)]).toEqual([1600, false]);
  line().tell(GAMESERVER_CATCH_SPE_FISH, { bulletId: 2, chairId: OWN, fishscore: 1600 }); // the shot has missed
  await play(3);
  expect(sum).toHaveBeenCalledOnce();
});

test('where the fish that takes others along has a prize, one sum pays for all, and comes at once', async () => {
  await openGame(1, [70, 87, 87]);
  const told = vi.fn();
  bus.on(ConstantVals.SHOW_GOLD_NUMS, (_place, paid) => told(paid), told);
  onTestFinished(() => bus.offTarget(told));
  const catchFishItems = [state(2, 87), state(3, 87)];
  line().tell(GAMESERVER_CATCH_SPE_FISH, {
    ...{ bulletId: 1, chairId: OWN, fishscore: 1900 },
    ...{ speFishState: state(1, 70), catchFishItems },
  });
  const waiting = new Set<number>();
  for (let i = 0; i < 30; i++) {
    await play(0.5);
    waiting.add(heldBack.amount(OWN, 100001));
  }
  expect([[...waiting], told.mock.calls, shown()]).toEqual([[900, 0], [[900]], 1900]);
});

test('lightning leaps from one fish to the next, and whom it strikes is still there', async () => {
  await openGame(1, [53, 87, 87, 87]);
  const prey = [2, 3, 4].map((id) => FishLayer.instance.findById(`${id}_0`)!);
  const bolts: [time: number, there: number][] = [];
  const see = () =>
    void bolts.push([frame.time, prey.filter(({ isValid, opacity }) => isValid && opacity === 255).length]);
  bus.on('addLighting', see, bolts);
  onTestFinished(() => bus.offTarget(bolts));
  const chain = { speFishState: state(1, 53), catchFishItems: [2, 3, 4].map((id) => state(id, 87)) };
  line().tell(GAMESERVER_CATCH_SPE_FISH, { bulletId: 1, chairId: OWN, fishscore: 2200, ...chain });
  await play(2);
  expect(bolts.map(([, there]) => there)).toEqual([3, 3, 3, 3]); // the last one runs back
  expect(new Set(bolts.map(([time]) => time)).size).toBe(4);
  expect(prey.some(({ isValid, live }) => isValid && live)).toBe(false);
});

test('the tour goes on with the first catch, and not with a miss', async () => {
  await openGame(1, [87]);
  PlayerData.setGuideData({ id: 5 });
  const step = vi.fn();
  bus.on(ConstantVals.GUIDE_EVENT, step, step);
  line().tell(GAMESERVER_CATCH_FISH, { bulletId: 1, chairId: OWN, fishscore: 1000 });
  await play(1);
  expect(step).not.toHaveBeenCalled();
  caught(state(1, 87));
  await play(1);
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
  ['what comes again with the award for a boss', 12, 802, DIAMONDS, 3],
  ['points that nobody shows here', 1, 87, { itmeId: POINTS, count: 20 }, 20],
])('a fish lets fall %s: the own balance has it as soon as it has landed', async (_, room, fishType, drop, atOnce) => {
  await openGame(room, [87]);
  const { itmeId: id, count } = drop;
  const tr = { score: 1000, isSelf: 1, uid: OWN_ID, toolsChange: [{ id, count }] };
  line().tell(GAMESERVER_PROPDROP, { charid: OWN, propDrop: [{ mainid: 1, fishType, dropItem: [drop] }], tr });
  const seen = () => PlayerData.getItemByKey(id) - heldBack.amount(OWN, id);
  await play(1);
  expect(seen()).toBe(atOnce);
  await play(10);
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
  await play(8);
  expect([shown(), inSea(1), heldBack.amount(OWN, 100001)]).toEqual([1300, false, 0]);
});

test.each([
  ['the player', OWN],
  ['a neighbour', OTHER],
])('the sum of a catch never stands at two places: %s', async (_, chair) => {
  await openGame(1, [52]);
  caught(state(1, 52), chair);
  let most = 0;
  for (let i = 0; i < 60; i++) {
    await play(0.1);
    let told = 0;
    stage.scene!.walk((node) => void ('text' in node && node.live && /^\+?300$/.test(`${node.text}`) && told++));
    most = Math.max(most, told);
  }
  expect(most).toBe(1);
});

test.each([
  ['that tosses about', 1, 87],
  ['that is knocked back', 13, 23],
  ['that rolls over', 3, 87],
])('a fish %s is seen until its sum can be read', async (_, room, type) => {
  await openGame(room, [type]);
  const fish = FishLayer.instance.getFishByMainID(1, 0)!;
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const isRead = () => effectNode2.children.some((one) => 'text' in one && one.text === '+300' && one.scaleX > 0.9);
  caught(state(1, type));
  let seconds = 0;
  for (; !isRead() && seconds < 3; seconds += 0.05) {
    expect(fish.live && fish.opacity > 100, `after ${seconds} s`).toBe(true);
    await play(0.05);
  }
  expect(seconds).toBeLessThan(1.2);
});

test("no neighbour's number lies on what the player has just caught, nor where he is about to read its sum", async () => {
  await openGame(1, [87]);
  const fish = FishLayer.instance.getFishByMainID(1, 0)!;
  fish.get(FishTrack)!.pause();
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const told = (sum: number) => effectNode2.children.find((one) => 'text' in one && one.text === `+${sum}`);
  const pays = (sum: number, payer: number) =>
    bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, { x: 560, y: 360 }, OTHER, sum, { multiple: 3, payer });
  pays(31, 4);
  await play(0.4);
  fish.at(told(31)!.x, told(31)!.y); // it has swum there
  caught(state(1, 87));
  pays(32, 2);
  await play(0.3);
  expect(told(300)).toBeUndefined();
  expect(told(31)).toBeUndefined();
  expect(!!told(32) && overlaps(boxOf(told(32)!)!, fish.worldBox)).toBe(false);
});

test('what the player has won before lies on no golden fish that he catches then', async () => {
  await openGame(1, [52]);
  const golden = FishLayer.instance.getFishByMainID(1, 0)!;
  golden.get(FishTrack)!.pause();
  golden.at(0, 0);
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const told = (sum: number) => effectNode2.children.find((one) => 'text' in one && one.text === `+${sum}`);
  const pays = (sum: number, payer: number) =>
    bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, { x: 560, y: 360 }, OWN, sum, { multiple: 3, payer });
  pays(31, 4);
  await play(0.4);
  golden.at(told(31)!.x, told(31)!.y);
  caught(state(1, 52));
  pays(32, 2);
  await play(0.5);
  const { x, y } = golden.toWorld(0, 0);
  const body = { x: x - 40, y: y - 40, width: 80, height: 80 };
  expect([31, 32].map((sum) => overlaps(boxOf(told(sum)!)!, body))).toEqual([false, false]);
});

/** The least that neighbours see on a badge: twice what the least of the golden fish pays. */
const GREAT = { fishDeadMultiple: 80 };

test("neighbours' badges are shown only after a dying boss has gone", async () => {
  await openGame(1, [52, 52, 16]);
  const badges: unknown[] = [];
  const show = (_: Point, won: number | string) => void badges.push(won);
  bus.on(ConstantVals.SHOW_TURNTABLE1, show);
  onTestFinished(() => bus.off(ConstantVals.SHOW_TURNTABLE1, show));
  const { x, y } = TableConfig.BADGES_POS[FishUtil.getRelativeChairId(OTHER)]!;
  const boss = FishLayer.instance.getFishByMainID(3, 0)!;
  boss.at(0, 0);
  caught(state(1, 52, { ...GREAT, fishScore: 100 }), OTHER);
  caught(state(3, 16, { fishScore: 0 }));
  await play(0.1);
  boss.at(x, y);
  caught(state(2, 52, { ...GREAT, fishScore: 200 }), OTHER);
  await play(0.1);
  expect(badges.filter(Boolean)).toEqual([100]);
  await play(4);
  expect(badges.filter(Boolean)).toEqual([100, 200]);
});

/** What the badges of neighbours say, also while they make room for a fish. */
const onBadges = (leastOpacity = 0) => badges(leastOpacity).map(({ label }) => label.text);
const badges = (leastOpacity = 0) =>
  FishLayer.instance.effectLayer.children
    .filter(({ name, children }) => name.startsWith(SLOT) && children[0]!.opacity >= leastOpacity)
    .map((node) => node.get(Badge)!);

test("a neighbour's boss takes the place of what he has won before, and his sum is seen in front of a great fish", async () => {
  await openGame(1, [52, 16]);
  playerAt(OTHER)!.nickName = 'Pete';
  FishLayer.instance.getFishByMainID(2, 0)!.at(0, 0);
  vi.spyOn(FishLayer.instance, 'isCrossed').mockImplementation((_area, _seconds, _isMeant, among) => !among); // it lives
  caught(state(1, 52, { ...GREAT, fishScore: 100 }), OTHER);
  await play(0.1);
  expect([onBadges(), onBadges(255)]).toEqual([['100'], []]);
  caught(state(2, 16, { ...GREAT, fishScore: 900 }), OTHER);
  await play(0.1);
  expect(onBadges()).toEqual([]);
  await play(2.5);
  expect(onBadges(255)).toEqual(['900']);
  expect(badges()[0]!.winner.text).toBe('Pete');
});

test("a neighbour's plate is there before his bowl has burst, and steps aside for great fish", async () => {
  await openGame(2, [25, 52]);
  const [bowl, golden] = [1, 2].map((id) => FishLayer.instance.getFishByMainID(id, 0)!);
  bowl!.at(600, 250);
  const track = golden!.get(FishTrack)!.pause();
  vi.spyOn(track, 'getPosByFrame').mockImplementation(() => ({ x: golden!.x, y: golden!.y }));
  const { x, y } = badgeAt(OTHER);
  golden!.at(x, y);
  caught(state(1, 25, GREAT), OTHER);
  await play(0.9);
  const plate = stage.scene!.getBelow(Badge)!.node;
  const look = () => {
    const at = golden!.toWorld(0, 0);
    return [plate.parent!.opacity, overlaps(boxOf(plate)!, { x: at.x - 30, y: at.y - 30, width: 60, height: 60 })];
  };
  expect([bowl!.isValid, ...look()]).toEqual([true, 255, false]);
  const { x: left, y: low, width, height } = boxOf(plate)!;
  golden!.at(left + width / 2, low + height / 2); // it follows
  await play(1);
  expect(look()).toEqual([255, false]);
  const aroundHisSeat = { x: x - 60, y: y < 320 ? 0 : 320, width: 120, height: 320 };
  vi.spyOn(FishLayer.instance, 'bodiesAhead').mockReturnValue(Array(9).fill({ ...aroundHisSeat, type: 52 }));
  await play(1);
  const stands = plate.toWorld(0, 0);
  const away = [stands.x - x, stands.y - y].map(Math.abs);
  expect(Math.max(...away), 'never away from his cannon').toBeLessThan(85);
});

test('what others win keeps clear of a boss who dies for a neighbour', async () => {
  await openGame(1, [16, 52]);
  const [boss, small] = [1, 2].map((id) => FishLayer.instance.getFishByMainID(id, 0)!);
  boss!.at(560, 340);
  caught(state(1, 16), OTHER);
  small!.at(450, 380);
  caught(state(2, 52, { fishDeadMultiple: 7 }), OTHER);
  await play(0.8);
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  const number = effectNode2.children.find((one) => 'text' in one)!;
  const figure = { x: boss!.x - 110, y: boss!.y - 110, width: 220, height: 220 };
  expect([boss!.isValid, overlaps(number.worldBox, figure)]).toEqual([true, false]);
});

test.each([
  ['the mermaid', 14, 2],
  ['the dragon king', 17, 3],
  ['the piranha', 3, 4],
])(
  'who has caught %s can be read while the boss still dies, and the badge does not cover the face',
  async (_, type, room) => {
    await openGame(room, [type]);
    playerAt(OTHER)!.nickName = 'Pete';
    const boss = FishLayer.instance.getFishByMainID(1, 0)!;
    const { x, y } = badgeAt(OTHER);
    const faceAt = () => boss.get(Fish)!.face();
    boss.at(x + 40 - faceAt().x, y + 10 - faceAt().y);
    caught(state(1, type, GREAT), OTHER);
    await play(0.8);
    const badge = stage.scene!.getBelow(Badge)!;
    expect([boss.isValid, badge.winner.text]).toEqual([true, 'Pete']);
    const face = { x: boss.x + faceAt().x - 60, y: boss.y + faceAt().y - 60, width: 120, height: 120 };
    expect(overlaps(boxOf(badge.content)!, face)).toBe(false);
  },
);

test("a neighbour's badge is no name for the boss above it", async () => {
  await openGame(14, [205]);
  const boss = FishLayer.instance.getFishByMainID(1, 0)!;
  boss.get(FishTrack)!.enabled = false; // he stays there
  const { x, y } = badgeAt(OTHER);
  const isSeen = async (above: number) => {
    boss.at(x, y - above);
    await play(0.3);
    return stage.scene!.getBelow(Badge)!.content.opacity > 0;
  };
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(OTHER), 60_000, 22);
  await play(0.3);
  expect([await isSeen(145), await isSeen(330)]).toEqual([false, true]);
});

test("explosions on a neighbour's boss are smaller than on the player's own, and fish are seen through them", async () => {
  const seen = [];
  for (const chairId of [OWN, OTHER]) {
    await openGame(13, [803]);
    const boss = FishLayer.instance.getFishByMainID(1, 0)!;
    caught(state(1, 803, GREAT), chairId);
    await play(0.1);
    const before = new Set(boss.parent!.children);
    burstOn(boss.get(Fish)!, { radius: 100 });
    const burst = boss.parent!.children.find((one) => !before.has(one))!;
    seen.push([burst.width, burst.opacity]);
  }
  expect(seen).toEqual([
    [200, 255],
    [100, 127.5],
  ]);
});

test('the dark water behind whom a neighbour has caught goes with him', async () => {
  await openGame(15, [209]);
  await play(3);
  const pool = stage.scene!.findBelow('deepWater')!;
  const seen = () => (pool.opacity / 255) * pool.width;
  const before = seen();
  caught(state(1, 209), OTHER);
  let left: number | undefined;
  bus.once('fishGone', () => void (left = seen()));
  await play(3);
  expect(before).toBeGreaterThan(500);
  expect(left).toBeLessThan(before / 3);
});

test.each([
  ['behind the tray of skills', () => ({ x: 700, y: 120 })],
  ['on the badge', () => ({ x: badgeAt(OTHER).x - 150, y: badgeAt(OTHER).y })],
])('both heads of a dragon whom a neighbour has caught %s are seen', async (_, place) => {
  await openGame(12, [802]);
  const boss = FishLayer.instance.getFishByMainID(1, 0)!;
  const { x, y } = place();
  boss.at(x, y);
  caught(state(1, 802, GREAT), OTHER);
  await play(1.2);
  const badge = boxOf(stage.scene!.getBelow(Badge)!.content)!;
  const { fishNode } = boss.get(Fish)!;
  const heads: (Point & { r: number })[] = [];
  livingIn(fishNode, ({ spots = [] }) => heads.push(...spots.slice(0, 2)));
  expect(heads).toHaveLength(2);
  for (const { x, y, r } of heads) {
    const head = fishNode.toWorld(x, y);
    expect(overlaps(badge, { x: head.x - r, y: head.y - r, width: 2 * r, height: 2 * r })).toBe(false);
    expect(head.y - r).toBeGreaterThan(BARS_REACH);
  }
});

test.each([
  ['as she swims', false],
  ['as she makes her entrance', true],
])(
  "a neighbour's shell that breaks %s is told under its own sign: it would pass for the prize for the mermaid",
  async (_, hasStage) => {
    await openGame(2, [14]);
    if (hasStage) Spotlight.instance!.enter(FishLayer.instance.getFishByMainID(1, 0)!);
    const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
    caught(state(1, 14, { scoreType: 2, fishDeadMultiple: 20 }), OTHER);
    await play(1.2);
    const told = effectNode2.children.filter((one) => 'text' in one && one.text);
    const pictures: unknown[] = [];
    for (const one of told) one.walk((node) => node instanceof Sprite && pictures.push(node.picture));
    expect([told.length, pictures.includes(pictureOf('shell'))]).toEqual([1, true]);
  },
);

test("the shells of two neighbours are told at each one's seat, and never added up", async () => {
  await openGame(2, [14]);
  const { effectNode2 } = FishLayer.instance.effectLayer.get(EffectLayer)!;
  for (const chairId of [OTHER, 3]) caught(state(1, 14, { scoreType: 2, fishDeadMultiple: 20 }), chairId);
  await play(1.2);
  expect(effectNode2.children.flatMap((one) => ('text' in one && one.text) || [])).toEqual(['+300', '+300']);
});

test.each([
  ['small: a number tells it', 10, []],
  ['great: one badge tells it', 40, ['900']],
])("a neighbour's chain is paid from one place. Its sum is %s", async (_, fishDeadMultiple, badges) => {
  await openGame(1, [15, 15, 15]);
  const flights = vi.fn();
  bus.on(ConstantVals.COLLECT_GOLD_TO_BATTERY, (_from, _chair, coins, look) => flights(coins, look?.isSilent), flights);
  onTestFinished(() => bus.offTarget(flights));
  const [speFishState, ...catchFishItems] = [1, 2, 3].map((id) => state(id, 15, { fishDeadMultiple }));
  line().tell(ClientCmd.GAMESERVER_CATCH_SPE_FISH_OTHER, {
    ...{ bulletId: 1, chairId: OTHER, fishscore: 1400 },
    ...{ speFishState, catchFishItems },
  });
  await play(1);
  expect([onBadges(), flights.mock.calls]).toEqual([badges, [[900, badges.length > 0]]]);
});

/** The neighbour speaks. */
async function hear(content: string) {
  line().tell(ClientCmd.SEND_CHAT_MESSAGE, { fromid: OTHER + 100, contentType: 1, content });
  await play(0.3);
}

/** What is written on the screen and begins like that. */
function written(start: string) {
  const found: Node[] = [];
  stage.scene!.walk((node) => void ('text' in node && String(node.text).startsWith(start) && found.push(node)));
  return found;
}

test('the words of a winner are not covered by his badge', async () => {
  await openGame(1, [52]);
  await hear('hello');
  const [words] = written('hello');
  const isCovered = () => {
    const badge = FishLayer.instance.effectLayer.children.find(({ name }) => name.startsWith(SLOT));
    return badge && overlaps(boxOf(badge)!, words!.worldBox);
  };
  expect(isCovered()).toBe(undefined);
  caught(state(1, 52, GREAT), OTHER);
  await play(1);
  expect([isCovered(), words!.live]).toEqual([false, true]);
});

test("a neighbour's words go when the player has made a great catch, and not for a neighbour's", async () => {
  await openGame(2, [14, 30]);
  await hear('hello');
  const [words] = written('hello');
  caught(state(2, 30, GREAT), OTHER);
  await play(0.5);
  expect(words!.live).toBe(true);
  caught(state(1, 14, GREAT), OWN);
  await play(0.5);
  expect(words!.live).toBe(false);
});

test('a sum of small fish beside a speaker leaves his words free', async () => {
  await openGame(1);
  await hear('hello');
  const [words] = written('hello');
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, words!.toWorld(0, 0), OTHER, 700, { multiple: 7 });
  await play(1);
  const [sum] = written('+700');
  expect([words!.live, overlaps(sum!.worldBox, words!.worldBox)]).toEqual([true, false]);
});

test("a neighbour's words wait until the player has read his own sum there", async () => {
  await openGame(1);
  await hear('hello');
  const [words] = written('hello');
  const place = words!.toWorld(0, 0);
  await play(4);
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, place, OWN, 700, { multiple: 7 });
  await play(0.4);
  await hear('well done');
  expect([words!.live, written('+700').length]).toEqual([false, 1]);
  await play(2.5);
  expect([words!.live, written('+700').length]).toEqual([true, 0]);
});

test('a sum leaves what a shining fish promises free', async () => {
  const CRAB = 15;
  await openGame(1, [CRAB, CRAB]);
  push(fish(ConstantVals.groupFishType, FrameComponent.getInstance().getClientFrame(), { iTrackOrScriptID: 150 }));
  const promise = () => written('一次抓3只').find(({ opacity }) => opacity === 255);
  for (let i = 0; i < 60 && !promise(); i++) await play(0.25);
  const words = promise()!;
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, words.toWorld(0, 0), OWN, 700, { multiple: 7 });
  await play(1);
  const [sum] = written('+700');
  expect([words.live, overlaps(sum!.worldBox, words.worldBox)]).toEqual([true, false]);
});

test('a sum is read beside the school that has paid it, and hides none of those who swim on', async () => {
  await openGame(1);
  const now = FrameComponent.getInstance().getClientFrame();
  push(...[0, 8, 16, 24, 32, 40].map((later) => fish(5, now - 200 + later, { iTrackOrScriptID: 100010 })));
  await play(0.5);
  const school = () => FishLayer.instance.fishArray;
  const [first, ...others] = school();
  bus.emit(ConstantVals.COLLECT_GOLD_TO_BATTERY, first!.toWorld(0, 0), OWN, 700, { multiple: 7, payer: 3 });
  await play(0.8);
  const { x, y, width, height } = written('+700')[0]!.worldBox;
  const isHidden = (at: Point) => at.x > x && at.x < x + width && at.y > y && at.y < y + height;
  expect([others.length > 4, others.filter((one) => isHidden(one.toWorld(0, 0)))]).toEqual([true, []]);
});

test.each([
  ['golden turtle', 51, 60],
  ['dolphin', 18, 35],
])(
  'a %s that dies low in the sea is not covered by its sum, however full the water beside it',
  async (_, type, fishDeadMultiple) => {
    const places = [
      { x: 700, y: 195 },
      { x: 330, y: 230 },
      { x: 450, y: 420 },
      { x: 980, y: 300 },
    ];
    await openGame(2, [type, 51, 51, 51]);
    const [dying] = places.map((place, i) => {
      const node = FishLayer.instance.getFishByMainID(i + 1, 0)!;
      const track = node.get(FishTrack)!;
      track.pause();
      vi.spyOn(track, 'getPosByFrame').mockReturnValue({ ...place, z: 0 } as never);
      return node.at(place.x, place.y);
    });
    caught(state(1, type, { fishScore: 60_000, fishDeadMultiple }));
    await play(0.8);
    const [sum] = written('+60');
    const { x, y } = dying!.toWorld(0, 0);
    const body = { x: x - 45, y: y - 45, width: 90, height: 90 };
    expect([dying!.live, overlaps(sum!.worldBox, body)]).toEqual([true, false]);
  },
);

test('a nuclear bomb pays once for all that it hits, prize fish among them', async () => {
  await openGame(1, [87, 26]);
  const [speFishState, other] = [state(1, 87), state(2, 26)];
  const flight = vi.fn();
  bus.on(ConstantVals.COLLECT_GOLD_TO_BATTERY, flight, flight);
  const bomb = { bulletId: -110, chairId: OWN, fishscore: 1600, nuclearScore: 600, bombx: 500, bomby: 300 };
  line().tell(GAMESERVER_CATCH_SPE_FISH, { ...bomb, speFishState, catchFishItems: [other] });
  await play(2.5);
  expect([shown(), inSea(1), inSea(2)]).toEqual([1000, false, false]);
  await play(12);
  bus.offTarget(flight);
  expect([shown(), heldBack.amount(OWN, 100001), flight.mock.calls.length]).toEqual([1600, 0, 1]);
});
