// The other players at the table: the menu of the player's own cannon, the cards of all players, what they throw at each other,
// and the marks that show their luck.

import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals as E } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { maskName } from '#features/account/maskName';
import { PlayerCard } from '#scenes/table/seats/PlayerCard';
import { Flyers } from '#ui/table';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { line } from './helpers/outside';
import { switchOff } from './helpers/scene';
import { OWN_ID, sent } from './helpers/table';

const { SEND_CHAT_MESSAGE, GAME_SERVER_LEVEL_UP, GAMESERVER_FISHFIRE, DRAWRAFFLE_ACTION, DRAW_RAFFLEING } = ClientCmd;
const { GAME_OFFER_TASK_RANK, GAME_OFFER_TASK_RECEIVE, GAME_SIT_DOWN_OTHER, GAME_LEAVE_ROOM_OTHER } = ClientCmd;
// rooms
const NOVICE = 1;
const TREASURE = 2;
const ENERGY = 13;
const CHAT_SWITCH = 35;
const MATE = OTHER + 100;
const SEA = { x: 600, y: 330 };

beforeAll(openServices);

const partOf = (chair: number, name: string) => stage.scene!.findBelow(`battery${chair}`)!.findBelow(name)!;
const tapCannon = (chair: number) => tap(partOf(chair, 'seatTouch'));
const cards = () => {
  const found: PlayerCard[] = [];
  stage.scene!.findBelow('effectLayer')!.walk((node: Node) => {
    const card = node.get(PlayerCard);
    if (card) found.push(card);
  });
  return found;
};

test.each([
  ['an ordinary room', TREASURE, true, { changeBtn: [-80, 100], personalNode: [0, 175], chatNode: [80, 100] }],
  ['an ordinary room without chat', TREASURE, false, { changeBtn: [-80, 100], personalNode: [80, 100] }],
  ['the energy room', ENERGY, true, { personalNode: [-80, 100], chatNode: [80, 100] }],
  ['the energy room without chat', ENERGY, false, { personalNode: [0, 175] }],
])('the own cannon opens its menu in %s, and the sea closes it', async (_, room, chats, places) => {
  switchOff(...(chats ? [] : [CHAT_SWITCH]));
  await openGame(room);
  const menu = partOf(OWN, 'functionBtns');
  expect([menu.active, partOf(OWN, 'positionTips').active]).toEqual([false, true]);
  tapCannon(OWN);
  expect([menu.active, partOf(OWN, 'positionTips').active]).toEqual([true, false]);
  const seen = menu.children.filter(({ active }) => active).map(({ name, x, y }) => [name, [x, y]]);
  expect(Object.fromEntries(seen)).toEqual(places);
  expect(sent(GAMESERVER_FISHFIRE)).toEqual([]);

  await playTable(0.3);
  tap(partOf(OWN, 'personalNode'));
  expect([menu.active, cards().map(({ magicBtns }) => magicBtns)]).toEqual([false, [undefined]]);
  tapCannon(OWN);
  expect([menu.active, cards()]).toEqual([true, []]);
  tap(SEA);
  expect(menu.active).toBe(false);
});

test('a card tells who sits there, once, hangs into the sea, and goes with its player', async () => {
  await openGame(TREASURE);
  const userInfo = { userId: 500, nickName: 'abcdefgh', vipLevel: 4, level: { level: 6 }, faceIcon: '0' };
  line().tell(GAME_SIT_DOWN_OTHER, { chairId: 0, maxCanoon: 100, userInfo });
  await playTable(0.5);
  line().tell(GAME_SERVER_LEVEL_UP, { userid: 500, newLevel: 7, sourceType: 1 });
  await playTable(0.1);
  for (const chair of [0, 0, OTHER]) tapCannon(chair);
  const [near, across] = cards();
  expect(cards()).toHaveLength(2);
  const { nicknameLabel, levelLabel, cannonLabel, userIdLabel, vipLabel } = near!;
  const words = [nicknameLabel, levelLabel, cannonLabel, userIdLabel, vipLabel].map(({ text }) => text);
  expect(words).toEqual(['ab***fgh', '7', '100', '500', 'VIP 4']);
  const hangs = ({ node, bgNode }: PlayerCard) => [node.y > 320, Math.sign(bgNode.y)];
  expect([hangs(near!), hangs(across!)]).toEqual([
    [false, 1],
    [true, -1],
  ]);
  line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: 0, userId: 500 });
  await playTable(0.1);
  expect(cards()).toEqual([across]);
  tap(SEA);
  expect(cards()).toEqual([]);
});

test('a part of each name is hidden, however short or strange it is', () => {
  expect(['abcdef', 'abc', '', '😀😁😂🤣😃😄'].map(maskName)).toEqual(['ab***f', 'ab***', '***', '😀😁***😄']);
});

test("an older balance in the data of the player's seat does not replace a newer one", async () => {
  PlayerData.decode({ score: 1000, toolsChange: [{ id: ITEM.diamond, count: 90 }], countedAt: 5 });
  await openGame(TREASURE, [], { seat: { diamond: 30 } });
  expect(PlayerData.getDiamond()).toBe(90);
});

test("in the first room, players can see each other's cards but throw nothing", async () => {
  await openGame(NOVICE);
  tapCannon(OTHER);
  expect(cards().map(({ magicBtns }) => magicBtns)).toEqual([undefined]);
});

test.each([
  ['gold', TREASURE, 200, E.NO_MONEY_MAGIC],
  ['magic stones in the energy room', ENERGY, 200, E.OPEN_CONVERSIONLAYER],
])('a throw is sent when it can be paid with %s; otherwise the player is told', async (_, room, price, event) => {
  const offer = vi.fn();
  bus.on(event, offer, offer);
  await openGame(room, [], { gold: price, seat: { nowSecondaryCannon: 1 } });
  offer.mockClear();
  line().sent.length = 0;
  tapCannon(OTHER);
  const [card] = cards();
  expect([card!.costGoldText!.active, card!.costEnergyText!.active]).toEqual([room !== ENERGY, room === ENERGY]);
  await playTable(0.3);
  tap(card!.magicBtns![5]!);
  const message = { fromid: OWN_ID, toid: MATE, channel: 3, contentType: 3, emojiId: '5' };
  expect([sent(SEND_CHAT_MESSAGE), cards(), offer.mock.calls]).toEqual([[expect.objectContaining(message)], [], []]);

  PlayerData.decode({ score: price - 1, toolsChange: [{ id: 100023, count: price - 1 }] });
  tapCannon(OTHER);
  await playTable(0.3);
  tap(cards()[0]!.magicBtns![5]!);
  expect([sent(SEND_CHAT_MESSAGE).length, cards(), offer.mock.calls.length]).toEqual([1, [], 1]);
  const tip = partOf(OWN, 'noMoneyTipNode');
  expect(tip.active).toBe(room !== ENERGY);
  await playTable(4.5);
  expect(tip.active).toBe(false);
  bus.offTarget(offer);
});

test('the mark of automatic skills stays until the last of them is off', async () => {
  await openGame(TREASURE);
  const marks = (
    [
      ['101', true],
      ['103', true],
      ['101', false],
      ['103', false],
    ] as const
  ).map(([skill, on]) => {
    bus.emit(E.AUTO_USE_SKILL, skill, on);
    return partOf(OWN, 'autoUseSkillNode').active;
  });
  expect(marks).toEqual([true, true, true, false]);
});

test('the others see who draws a prize and what it is, and how the bounty stands', async () => {
  await openGame(TREASURE);
  const waits = (chair: number) => partOf(chair, 'PrizeMarks').children.length - 2;
  for (const chairId of [OWN, OTHER, OTHER]) line().tell(DRAWRAFFLE_ACTION, { chairId, action: 1 });
  await playTable(0.3);
  expect([waits(OWN), waits(OTHER)]).toEqual([0, 1]);
  line().tell(DRAWRAFFLE_ACTION, { chairId: OTHER, action: 2 });
  const tr = { uid: MATE, isSelf: 2, score: 900 };
  line().tell(DRAW_RAFFLEING, { chairId: OTHER, winId: 100002, winNum: 88, tr });
  await playTable(0.5);
  expect([waits(OTHER), (partOf(OTHER, 'num') as Label).text, shown(OTHER), shown()]).toEqual([1, '88', 900, 1000]);
  await playTable(1.5);
  expect(waits(OTHER)).toBe(0);

  const badge = (chair: number, name: string) => partOf(chair, name).active;
  line().tell(GAME_OFFER_TASK_RANK, { offerTaskRankItems: [{ chairId: OTHER, rank: 2 }] });
  await playTable(0.1);
  expect([badge(OWN, 'rankNode'), badge(OTHER, 'rankNode'), (partOf(OTHER, 'rankLabel') as Label).text]).toEqual([
    false,
    true,
    '第2名',
  ]);
  bus.emit(E.STOP_GOLD_TASK);
  line().tell(GAME_OFFER_TASK_RECEIVE, { chairId: OWN });
  await playTable(0.5);
  expect([badge(OTHER, 'rankNode'), badge(OWN, 'goldOwnerNode'), badge(OTHER, 'goldOwnerNode')]).toEqual([
    false,
    true,
    false,
  ]);
  await playTable(3.5);
  expect(badge(OWN, 'goldOwnerNode')).toBe(false);
});

test('each coin of the fountain leaps to its side and makes the ring at the seat shine when it lands', async () => {
  await openGame(TREASURE);
  const [rings, leaps] = [vi.fn(), vi.spyOn(Flyers.prototype, 'throw')];
  bus.on(E.GOLD_RETURN_CIRCLE, rings, rings);
  bus.emit(E.COLLECT_EFFECT, 0);
  await playTable(0.5);
  expect(leaps).not.toHaveBeenCalled();
  bus.emit(E.COLLECT_EFFECT, 250);
  await playTable(3);
  const tops = leaps.mock.calls.map(([, , way]) => {
    const place = { x: 0, y: 0, scale: 0 };
    way(1, place);
    return Math.sign(place.x);
  });
  expect(tops).toEqual([-1, 1, -1]);
  expect(rings.mock.calls).toEqual([[OWN], [OWN], [OWN]]);
  bus.offTarget(rings);
});
