// Seats: everybody sees himself at the bottom, who leaves is gone, and balances show what has really arrived.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { StorageKeys } from '#core/base/StorageKeys';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { Node } from '#engine/node';
import { platform } from '#engine/platform';
import { Sprite } from '#engine/sprite';
import { SeatCannon } from '#scenes/table/seats/SeatCannon';
import { SeatPanel } from '#scenes/table/seats/SeatPanel';
import { SeatTalk } from '#scenes/table/seats/SeatTalk';
import { text } from '#ui';
import { holdOutside, line } from './helpers/outside';
import { OWN_ID, openLine, playSeats, sitDown } from './helpers/table';

const { GAME_SIT_DOWN_OTHER, GAME_LEAVE_ROOM_OTHER, SEND_CHAT_MESSAGE } = ClientCmd;
const { GAMESERVER_FISHCHANGE_CANNON_OTHER, GAMESERVER_FISHCHANGE_CANNON } = ClientCmd;
const GOLD = 100001;
const GEMS = 100002;
const STONES = 100023;

beforeAll(openLine);
beforeEach(() => {
  holdOutside();
  heldBack.releaseAll();
});

const arrive = (chairId: number, more = {}) =>
  line().tell(GAME_SIT_DOWN_OTHER, {
    chairId,
    userInfo: { userId: chairId + 100, userScore: 500 },
    diamond: 3,
    ...more,
  });

/** The numbers of a seat's panel. */
const numbers = (seats: Node, chair: number) => {
  const panel = seats.find(`chairId${chair}`)!.get(SeatPanel)!;
  return [panel.goldLabel.text, panel.diamondLabel.text].map(Number);
};

test.each([
  [0, { 0: [842, 0, 1], 1: [307, 0, 1], 2: [307, 640, -0.9], 3: [842, 640, -0.9] }],
  [2, { 0: [307, 640, -0.9], 1: [842, 640, -0.9], 2: [842, 0, 1], 3: [307, 0, 1] }],
])('a player in chair %i sits at the bottom, and the other row looks back', async (own, places) => {
  const { seats, fishLayer, waitLayers } = await sitDown(own);
  for (const chair of [0, 1, 2, 3]) if (chair !== own) arrive(chair);
  await playSeats(0.1);
  const seen = [0, 1, 2, 3].map((chair) => {
    const { x, y, scale } = seats.cannonNodeOf(chair)!;
    return [chair, [x, y, scale]];
  });
  expect(Object.fromEntries(seen)).toEqual(places);
  expect([seats.isNeedReverse, fishLayer.isNeedReverse, GameUtil.instance.myRelativeChairId]).toEqual([
    own > 1,
    own > 1,
    0,
  ]);
  expect(waitLayers.some(({ active }) => active)).toBe(false);
});

test('a player who leaves at once is never shown, one announced twice is shown once, and a seat can change hands', async () => {
  const { seats, waitLayers } = await sitDown(0);
  const cannons = () => seats.node.children.filter((node) => node.get(SeatCannon)).map(({ name }) => name);
  arrive(1);
  line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: 1, userId: 101 });
  await playSeats(0.1);
  expect([cannons(), waitLayers[1]!.active]).toEqual([['battery0'], true]);
  arrive(3);
  arrive(3);
  await playSeats(0.1);
  arrive(3, { userInfo: { userId: 200, userScore: 9 } });
  line().tell(GAME_LEAVE_ROOM_OTHER, { chairid: 3, userId: 103 }); // late news of the one before
  await playSeats(0.1);
  expect([cannons(), seats.getChairIdByUserId(200), seats.getChairIdByUserId(103)]).toEqual([
    ['battery0', 'battery3'],
    3,
    -1,
  ]);
  bus.emit(ConstantVals.GAME_NET_CUTDOWN);
  expect(cannons()).toEqual([]);
});

test('balances show what the server says, less winnings that are still flying', async () => {
  const { seats } = await sitDown(0);
  arrive(1);
  await playSeats(0.1);
  const [own, other] = [() => numbers(seats.node, 0), () => numbers(seats.node, 1)];
  expect([own(), other()]).toEqual([
    [1000, 0],
    [500, 3],
  ]);
  const coins = heldBack.hold(0, { [GOLD]: 300, [STONES]: 4 });
  const prize = heldBack.hold(1, { [GOLD]: 450, [GEMS]: 9 });
  expect([own(), other()]).toEqual([
    [700, 0],
    [50, 0], // never below nothing
  ]);
  PlayerData.decode({ score: 1100, toolsChange: [] });
  bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}1`, { gold: 600 });
  expect([own(), other()[0]]).toEqual([[800, 0], 150]);
  coins.release();
  prize.release();
  expect([own(), other()]).toEqual([
    [1100, 0],
    [600, 3],
  ]);
  PlayerData.decode({ score: 1, toolsChange: [{ id: GEMS, count: 8 }], uid: 101 });
  expect([own()[0], other()]).toEqual([1100, [1, 8]]);
});

test('in the energy room, seats count magic stones, and all cannons are alike', async () => {
  const { seats } = await sitDown(0, 13);
  arrive(1, { magicStone: 77, cannonSkin: 3 });
  PlayerData.decode({ score: 5, toolsChange: [{ id: STONES, count: 40 }] });
  await playSeats(0.1);
  heldBack.hold(0, { [GOLD]: 3, [STONES]: 10 });
  expect([numbers(seats.node, 0)[0], numbers(seats.node, 1)[0]]).toEqual([30, 77]);
  expect([0, 1].map((chair) => seats.cannonOf(chair)!.figure.skin)).toEqual(['crystal', 'crystal']);
});

test('a multiple changes when the server says so, for everybody', async () => {
  const { seats } = await sitDown(0);
  arrive(1);
  await playSeats(0.1);
  const multiple = (chair: number) => seats.cannonNodeOf(chair)!.get(SeatCannon)!.multipleLabel.text;
  const own = seats.cannonNodeOf(0)!.get(SeatCannon)!;
  const locks: boolean[] = [];
  bus.on(ConstantVals.BATTERY_LOCKED, (locked: boolean) => locks.push(locked), locks);
  own.btnAddClick();
  own.btnAddClick();
  await playSeats();
  expect([line().commands.slice(-2), multiple(0)]).toEqual([
    [GAMESERVER_FISHCHANGE_CANNON, GAMESERVER_FISHCHANGE_CANNON],
    '10',
  ]);
  line().answer(GAMESERVER_FISHCHANGE_CANNON, { issucc: true, chartid: 0, cannon: 200 });
  line().tell(GAMESERVER_FISHCHANGE_CANNON_OTHER, { issucc: true, chartid: 1, cannon: 30 });
  line().tell(GAMESERVER_FISHCHANGE_CANNON_OTHER, { issucc: false, chartid: 1, cannon: 50 });
  await playSeats();
  expect([multiple(0), multiple(1), own.lockedIcon.active]).toEqual(['200', '30', true]);
  PlayerData.decode({ unlockedCannon: 200 });
  expect([own.lockedIcon.active, locks]).toEqual([false, [true, false]]);
  bus.offTarget(locks);
});

test('words stand over the seat of their speaker and are kept, though the store is broken; strangers are not heard', async () => {
  const { seats } = await sitDown(2);
  arrive(1);
  const bubbles = () => [0, 1, 2, 3].map(() => ({ node: new Node().place({ active: false }), label: text('', 10) }));
  const chatNodes = bubbles();
  const emojiNodes = chatNodes.map(() => new Sprite().place({ active: false }));
  seats.node.addComponent(Object.assign(new SeatTalk(), { seats, chatNodes, emojiNodes }));
  platform.storage.setItem(StorageKeys.PLAYERCHATRECORD, '{broken');
  await playSeats(0.1);
  const say = (fromid: number, content: string) => line().tell(SEND_CHAT_MESSAGE, { fromid, contentType: 1, content });
  say(101, 'hello');
  say(999, 'who am I?');
  line().tell(SEND_CHAT_MESSAGE, { fromid: OWN_ID, contentType: 2, emojiId: '1' });
  await playSeats();
  expect(chatNodes.map(({ label }) => label.text)).toEqual(['', '', '', 'hello']);
  expect(emojiNodes.map(({ active }) => active)).toEqual([true, false, false, false]);
  const kept = JSON.parse(platform.storage.getItem(StorageKeys.PLAYERCHATRECORD)!);
  expect(kept).toMatchObject([{ fromid: 101, content: 'hello', colorType: 1 }]);
  const before = seats.node.children.length;
  line().tell(SEND_CHAT_MESSAGE, { fromid: 101, toid: OWN_ID, contentType: 3, emojiId: '3' });
  line().tell(SEND_CHAT_MESSAGE, { fromid: 101, toid: 101, contentType: 3, emojiId: '3' });
  await playSeats();
  expect(seats.node.children.length).toBe(before + 1);
  await playSeats(5);
  expect(seats.node.children.length).toBe(before);
});

test('a player who comes back to his table after a cut sits down again', async () => {
  const { seats } = await sitDown(0);
  await playSeats(0.1);
  bus.emit(ConstantVals.GAME_NET_CUTDOWN);
  expect(seats.cannonOf(0)).toBeUndefined();
  bus.emit(ConstantVals.RECONNECT_GAME_SUCCESS);
  await playSeats(0.1);
  expect(seats.cannonOf(0)?.node.live).toBe(true);
});
