// The ways from the hall to a table: quick start, the lists of rooms, and the choice of a table.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { E_language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { getJsonByFileName } from '#core/base/tables';
import { isKnown } from '#core/fish/looks';
import { i18nMgr } from '#core/i18n/i18nMgr';
import { tell } from '#core/net/requests';
import type { Askable } from '#core/net/roads';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { ReliefData } from '#core/player/ReliefMgr';
import { GameTypeId, room } from '#core/player/room';
import * as tips from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { decodeRequest } from '#core/proto/messages';
import { defaultRoom } from '#core/rooms/defaultRoom';
import { chooseServer } from '#core/rooms/quickStart';
import * as roomEntry from '#core/rooms/roomEntry';
import * as changeScene from '#core/session/changeScene';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { touches } from '#engine/touch';
import { BombBtn } from '#scenes/hall/BombBtn';
import { HallScene } from '#scenes/hall/HallScene';
import { OneRoomBtn } from '#scenes/hall/OneRoomBtn';
import { RoomBtn2 } from '#scenes/hall/RoomBtn2';
import { ChooseSeatLayer } from '#scenes/hall/seats/ChooseSeatLayer';
import { startServices } from '../src/services';
import { drag, tap } from './engine/stage';
import { keyOf, showKeys } from './helpers/keys';
import { called, clock, holdOutside, line } from './helpers/outside';
import { playScene } from './helpers/scene';

const { GAME_ROOM_INFO, GAME_ROOM_TYPE_LIST, GAME_LOGIN_GAME_SERVER, GAME_LEAVE_ROOM } = ClientCmd;
const { GAME_SIT_INFO_REQ, GAME_SIT_INFO_SELECT, GAME_SIT_INFO_SYN_COUNT } = ClientCmd;

interface Leaving {
  isGameEntered?: boolean;
  daytimes?: number;
  gold?: number;
  exp?: number;
}

const open = { show: true, hideRelation: 0, joinVip: 0, joinCannon: 0, joinCannonMax: 0, joinGold: 0, joinGoldMax: 0 };
const ROOMS = {
  1: { ...open, joinCannon: 1, joinGoldMax: 2000 },
  2: { ...open, joinCannon: 50, joinGold: 1000 },
  3: { ...open, joinCannon: 100, joinGold: 3000 },
  4: { ...open, joinCannon: 500, joinGold: 5000 },
  14: { ...open, joinCannon: 1000 },
};

const boxes: string[] = [];

/** Lets the server offer these rooms, with two servers for each. */
function offer(...types: number[]) {
  const items = types.map((typeid) => ({ typeid, selectSit: typeid > 1 ? 1 : 0 }));
  const servers = types.flatMap((roomType) => [1, 2].map((n) => ({ roomType, servierId: roomType * 10 + n })));
  line().tell(GAME_ROOM_TYPE_LIST, { loginServerGameTypeItems: items });
  line().tell(GAME_ROOM_INFO, { serverRoomInfoItems: servers });
  return clock.pass(10);
}

const TABLE = 'loadConfForVersion?name=roombaseinfo';
const answerRooms = () =>
  called(TABLE).reply(JSON.stringify({ tableName: 'roombaseinfo.csv', tableText: JSON.stringify(ROOMS) }));

const player = (unlockedCannon: number, score: number) => PlayerData.decode({ unlockedCannon, score, toolsChange: [] });

beforeAll(async () => {
  holdOutside();
  startServices();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await offer(1, 2, 3, 4, 14);
  const known = defaultRoom(); // the first call loads the table of rooms
  await answerRooms();
  await known;
});

beforeEach(async () => {
  holdOutside();
  boxes.length = 0;
  vi.spyOn(tips, 'tellPlayer').mockImplementation((words) => void boxes.push(keyOf(words)));
  GameUtil.instance.setRightStartId(-1);
  GameUtil.instance.room2DefaultIndex = 1;
  await offer(1, 2, 3, 4, 14);
});

test.each([
  ['a beginner', 1, 500, 1, 11],
  ['one who has outgrown the first room', 100, 4000, 3, 21],
  ['one who is too rich for it and has too small a cannon', 10, 9000, undefined, undefined],
  ['a master', 5000, 9000, 4, 21],
  ['a master without gold', 5000, 10, 1, 11],
])('quick start chooses a room for %s', async (_, cannon, gold, roomType, server) => {
  player(cannon, gold);
  expect([await defaultRoom(), await chooseServer()]).toEqual([roomType, server]);
});

test('a player who has lost his connection at a table finds that room in front, since his seat is kept there', async () => {
  player(5000, 10);
  GameUtil.instance.setRightStartId(21);
  line().tell(GAME_ROOM_INFO, { serverRoomInfoItems: room.roomInfoResp!.serverRoomInfoItems, seatWaitsIn: 2 });
  await clock.pass(10);
  expect([await defaultRoom(), await chooseServer()]).toEqual([2, 21]); // no matter how little gold he has left
  room.seatWaitsIn = 0;
  expect([await defaultRoom(), await chooseServer()]).toEqual([1, 11]);
});

test('the question whether he goes back to his seat ends with the seat, and does not come while his table loads', async () => {
  const isKeptIn = async (seatWaitsIn: number) => {
    line().tell(GAME_ROOM_INFO, { serverRoomInfoItems: room.roomInfoResp!.serverRoomInfoItems, seatWaitsIn });
    await clock.pass(10);
    await playScene(0.5);
  };
  await openHall();
  for (const roomType of [2, 9]) {
    await isKeptIn(roomType);
    expect(PopLayerManager.topView()).toBe('TipsLayer_1');
    await isKeptIn(0);
    expect(PopLayerManager.topView()).toBeUndefined();
  }
  room.gameTypeId = GameTypeId.otherArena; // his table is loading
  await isKeptIn(GameTypeId.otherArena);
  expect(PopLayerManager.topView()).toBeUndefined();
});

test('quick start goes back to the room of the day, as long as it is open', async () => {
  player(100, 4000);
  GameUtil.instance.setRightStartId(32);
  expect(await chooseServer()).toBe(32);
  player(100, 1500);
  expect(await chooseServer()).toBe(11);
});

// ── the lists of rooms ──

const hall = () => stage.scene!.find('Canvas')!.get(HallScene)!;
const rooms = () => stage.scene!.getBelow(RoomBtn2)!;

/** The rooms on the screen, from left to right. */
const inView = () =>
  rooms()
    .btnArr.filter(({ node }) => node.active)
    .sort((a, b) => a.node.x - b.node.x)
    .map(({ roomId }) => roomId);

const card = (roomType: number) => rooms().btnArr[roomType - 1]!;
const swipe = async (way: number) => {
  drag(rooms(), way, 0);
  touches.up(1);
  await playScene(0.5);
};

/** Opens the hall for a player who comes from that room. */
async function openHall(cameFrom = -1) {
  await i18nMgr.init();
  await PopLayerManager.init();
  room.gameTypeId = cameFrom;
  room.isGameToHall = cameFrom > 0;
  await stage.show('Hall');
  showKeys();
  await playScene(0.5);
  bus.emit(ConstantVals.POPQUEUE_VIEW); // he may play
  await playScene(0.5);
}

test('the own room stands in the centre, and the others go round', async () => {
  player(100, 4000);
  await openHall(3);
  expect(inView()).toEqual([2, 3, 4]);
  await swipe(-80);
  await swipe(-80);
  expect(inView()).toEqual([4, 1, 2]);
  const entered = vi.spyOn(roomEntry, 'loginToRoomById').mockResolvedValue(undefined);
  tap(card(4));
  tap(card(1)); // the list is still turning
  await playScene(0.5);
  expect([inView(), entered.mock.calls]).toEqual([[3, 4, 1], []]);
  tap(card(4));
  tap(card(4));
  expect(entered.mock.calls).toEqual([[4]]);

  hall().roomListBack();
  await playScene(1);
  expect(rooms().node.live).toBe(false);
  bus.emit(ConstantVals.ENTER_ROOM_LIST);
  await playScene(1);
  expect(inView()).toEqual([2, 3, 4]);
});

test.each([
  [[], []],
  [[2], [2]],
  [
    [2, 4],
    [2, 4],
  ],
])('of the rooms %j, the right ones are in the list', async (listed, seen) => {
  await openHall(2);
  await offer(...listed);
  await playScene(0.5);
  expect(inView()).toEqual(seen);
  await swipe(80); // there is no room to the left
  expect(inView()).toEqual(seen);
});

test('rooms that are told anew after a cut line stay where the player has turned them', async () => {
  await openHall(3);
  await swipe(-80);
  const turned = inView();
  await offer(...rooms().btnArr.map(({ roomId }) => roomId));
  await playScene(0.5);
  expect(inView()).toEqual(turned);
});

test('the server is told the language that the player reads, also where the words of the chosen one could not be had', async () => {
  platform.storage.setItem(StorageKeys.SET_LANGUAGE, String(E_language.en));
  GameUtil.instance.isFirstEnter = false;
  const told = vi.spyOn(LoginManager, 'sendLang');
  await stage.show('Hall');
  platform.storage.removeItem(StorageKeys.SET_LANGUAGE);
  expect(told.mock.calls).toEqual([[E_language.zh]]);
});

test('what the lists lack, since the answer about the rooms got lost, is there when they are opened again', async () => {
  player(1, 500);
  const comeFrom = async (roomType: number) => {
    const asked = getJsonByFileName('roombaseinfo', true);
    await called(TABLE).break();
    await asked;
    await openHall(roomType);
    await called(TABLE).break();
  };
  const openAgain = async (list: 'ENTER_ROOM_LIST' | 'ENTER_BOMB_LIST') => {
    hall().roomListBack();
    await playScene(1);
    bus.emit(ConstantVals[list]);
    await playScene(1);
  };
  await comeFrom(2);
  await answerRooms(); // whoever asks next has it
  await playScene(1);
  expect(inView()).toEqual([4, 2, 3]);
  await openAgain('ENTER_ROOM_LIST');
  expect(inView()).toEqual([4, 1, 2]);

  await comeFrom(14);
  const { cannonNode } = stage.scene!.getBelow(BombBtn)!.rooms.find(({ roomId }) => roomId === 14)!;
  expect(cannonNode.active).toBe(false);
  await openAgain('ENTER_BOMB_LIST');
  await answerRooms();
  expect(cannonNode.active).toBe(true);
});

test.runIf(isKnown(209))("the goblin's pool is read on the card of his room, and follows the server", async () => {
  await openHall();
  await resources.load('game/goblin_imgs/goblin_award_pool');
  bus.emit(ConstantVals.ENTER_BOMB_LIST);
  await playScene(1);
  const pool = stage.scene!.findBelow('GoblinAwardPool')!;
  line().tell(ClientCmd.SYNC_GOBLIN_POOLSCORE, { poolScore: 123_456_789 });
  await clock.pass(10);
  await playScene(3);
  expect([pool.live, pool.parent!.get(OneRoomBtn)?.roomId]).toEqual([true, 15]);
  expect((pool.findBelow('awardLabel') as Label).text).toBe('1,2345,6789');
});

test('a second tap does not hit what has just come in under the finger', async () => {
  player(1, 500);
  await openHall();
  const entered = vi.spyOn(roomEntry, 'loginToRoomById').mockResolvedValue(undefined);
  const classic = stage.scene!.findBelow('classicBtn')!.toWorld(120, 0);
  tap(classic);
  await playScene(0.1);
  tap(classic);
  await playScene(1);
  expect([rooms().node.live, entered.mock.calls]).toEqual([true, []]);

  const back = stage.scene!.findBelow('roomListExitBtn')!.toWorld(25, 0);
  const isUnfolded = () => hall().btns.menuPanel.active;
  tap(back);
  await playScene(0.3);
  tap(back); // the button of the menu slides in at the same place
  await playScene(1);
  expect([rooms().node.live, isUnfolded()]).toEqual([false, false]);
});

test('the open menu folds with a touch beside it, which still does what it does', async () => {
  await openHall();
  const { menuPanel, menuMark, groups } = hall().btns;
  const toggle = () => tap(groups.menuBtn.node.children[0]!);
  toggle();
  expect(menuPanel.active).toBe(true);
  toggle();
  expect([menuPanel.active, menuMark.active]).toEqual([false, true]);

  for (const place of ['hall_bg', 'vipPrivilegeBtn', 'bigAwardBtn']) {
    toggle();
    const opened = vi.spyOn(PopLayerManager, 'popView');
    tap(place === 'hall_bg' ? { x: 700, y: 520 } : stage.scene!.findBelow(place)!);
    expect([place, menuPanel.active]).toEqual([place, false]);
    if (place === 'vipPrivilegeBtn') expect(opened).toHaveBeenCalled();
  }
});

// ── the choice of a table ──

const DISTRICTS = [
  { areaId: 1, type: 1 },
  {
    areaId: 2,
    type: 3,
    tableInfos: [
      { serverId: 21, tableId: 1, displayId: 1, count: 3, totalCount: 4 },
      { serverId: 22, tableId: 2, displayId: 2, count: 4, totalCount: 6 },
      { serverId: 22, tableId: 3, displayId: 3, count: 0, totalCount: 4 },
    ],
  },
];

/** Opens the choice of a table, and there the second district. */
async function openTables() {
  await openHall(2);
  await resources.load(ViewConstantVals.ChooseSeatLayer.path);
  PopLayerManager.popView(ViewConstantVals.ChooseSeatLayer, 2);
  await playScene(0.5);
  line().answer(GAME_SIT_INFO_REQ, { areaInfos: DISTRICTS });
  await clock.pass(10);
  const seats = stage.scene!.getBelow(ChooseSeatLayer)!;
  expect(seats.plz_chooseDistrict.active).toBe(true);
  tap(seats.districtLayout.children[1]!);
  await playScene(0.1);
  const tables = seats.tableList.items.flatMap(({ halves }) => halves).filter(({ node }) => node.live);
  return { seats, tables };
}

const asked = <C extends Askable>(cmd: C) =>
  line()
    .sent.filter(({ code }) => code === cmd)
    .map(({ bytes }) => decodeRequest(cmd, bytes));

test('a table with a free chair is taken, on its own server; a full one says so', async () => {
  const { tables } = await openTables();
  expect(tables).toHaveLength(3);
  tap(tables[1]!.node);
  expect([boxes, asked(GAME_SIT_INFO_SELECT)]).toEqual([['fullTabel'], []]);

  tap(tables[2]!.node);
  tap(tables[0]!.node); // only the first tap counts
  expect(asked(GAME_SIT_INFO_SELECT)).toMatchObject([{ type: 2, tableId: 3, serverId: 22 }]);
  line().answer(GAME_SIT_INFO_SELECT, { tableId: 3, serverId: 22 });
  await clock.pass(10);
  expect([asked(GAME_LOGIN_GAME_SERVER).at(-1)?.serverId, room.tableId]).toEqual([22, 3]);
  const { id } = line().sent.findLast(({ code }) => code === GAME_LOGIN_GAME_SERVER)!;
  line().tell(ClientCmd.ERROR_OR_EXCEPTION, { errorcode: 99, cmd: GAME_LOGIN_GAME_SERVER, msg: 'no' }, id);
  await clock.pass(200);
  expect([room.tableId, PopLayerManager._toastMap.size]).toEqual([-1, 0]);
});

test('others fill a table while the player looks on; any seat is found in the first district that has one', async () => {
  const { seats, tables } = await openTables();
  line().tell(GAME_SIT_INFO_SYN_COUNT, { tableCountItems: [{ serverId: 21, tableId: 1, count: 4 }] });
  await clock.pass(10);
  expect(tables.map(({ countLabel }) => countLabel.text)).toEqual(['4/4', '4/6', '0/4']);
  seats.clickFastChooseBtn();
  expect([asked(GAME_LOGIN_GAME_SERVER).at(-1)?.serverId, room.quickSit]).toEqual([21, true]);
  await clock.pass(11_000);
  expect([boxes, room.quickSit]).toEqual([['timeout_net_error'], false]);
});

// ── the bars ──

test('a prize is in the balance when it has arrived there', async () => {
  player(1, 700);
  await openHall();
  const { goldLabel, diamondLabel } = hall().btns;
  const prize = { 100001: 500, 100002: 5 };
  bus.emit(ConstantVals.RESERVE_ITEM_ADD, prize);
  expect([goldLabel.text, diamondLabel.text]).toEqual(['200', '0']);
  bus.emit(ConstantVals.RESERVE_ITEM_SUB, prize);
  expect(goldLabel.text).toBe('700');
});

test('the prize of a match of eight flies when the window of a new level has closed', async () => {
  player(1, 700);
  const prize = { id: 100001, count: 500 };
  GameUtil.instance.jumpArenaData = prize;
  let close = () => {};
  void turns.take(() => new Promise<void>((closed) => (close = closed)));
  await openHall();
  const flies = () => !!stage.scene!.findBelow('icon_01');
  expect([flies(), hall().btns.goldLabel.text]).toEqual([false, '200']);
  close();
  while (!flies()) await playScene(0.5);
  expect(hall().btns.goldLabel.text).toBe('200');
  while (flies()) await playScene(0.5);
  expect(hall().btns.goldLabel.text).toBe('700');
});

test('a prize that still flies when the player leaves the hall is counted, and keeps nothing waiting', async () => {
  player(1, 700);
  GameUtil.instance.jumpArenaData = { id: 100001, count: 500 };
  await openHall();
  while (!stage.scene!.findBelow('icon_01')) await playScene(0.5);
  await openHall();
  await playScene(3);
  expect([turns.isCovered, hall().btns.goldLabel.text]).toEqual([false, '700']);
});

test.each([
  ['who has not been at a table on this visit is asked to play', { exp: 900 }, 'hallExitTips1'],
  ['who has played may go', { isGameEntered: true }, 'hallExitTips2'],
  ['who is broke and has had all reliefs is told to come back', { daytimes: 3, gold: 0 }, 'hallExitTips3'],
])('at the exit, %s', async (_, { isGameEntered = false, daytimes = 0, gold = 5, exp = 0 }: Leaving, words) => {
  await openHall();
  player(1, gold);
  PlayerData.decode({ curTotalExp: exp });
  GameUtil.instance.isGameEntered = isGameEntered;
  ReliefData.instance.reliefFundInfo.daytimes = daytimes;
  const opened = vi.spyOn(PopLayerManager, 'popView');
  hall().btns.onExitBtnClick();
  hall().btns.onExitBtnClick(); // the phone's back key is at hand, also while the question is open
  expect(opened.mock.calls.map(([, data]) => keyOf((data as string[])[0]!))).toEqual([words]);
});

// ── from table to table ──

test('a jump that the rules refuse can be tried again; one that has begun leaves the table once', async () => {
  player(100, 4000);
  await openHall();
  const went = vi.spyOn(changeScene, 'gotoScene').mockResolvedValue(undefined);
  room.gameTypeId = 2;
  const jump = async (roomType: string, forEnvelopes?: boolean) => {
    bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, roomType, forEnvelopes);
    await clock.pass(10);
  };
  await jump('14');
  await jump('14', true);
  const refusals = ['enterRoom_error3 1000', 'enterRoom_error_redEnvelope 1000'];
  expect([boxes, asked(GAME_LEAVE_ROOM)]).toEqual([refusals, []]);
  await jump('3');
  await jump('2');
  expect(asked(GAME_LEAVE_ROOM)).toHaveLength(1);
  line().answer(GAME_LEAVE_ROOM, {});
  await clock.pass(10);
  line().answer(GAME_LOGIN_GAME_SERVER, { user: { userId: 7 } });
  await clock.pass(10);
  line().answer(ClientCmd.GAME_SIT_DOWN, { roomTypeId: 3 });
  await clock.pass(10);
  expect([went.mock.calls, room.gameTypeId]).toEqual([[['Game']], 3]);
  GameUtil.instance.netClose = false;
  room.gameTypeId = -1;
});
