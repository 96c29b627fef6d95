// Entering a table: why a room may be closed to a player, and that a seat is asked for only once.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import * as tips from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { decodeRequest } from '#core/proto/messages';
import { loginToGame, loginToRoomById } from '#core/rooms/roomEntry';
import * as changeScene from '#core/session/changeScene';
import { gotoScene } from '#core/session/changeScene';
import { startServices } from '../src/services';
import { keyOf, showKeys } from './helpers/keys';
import { called, clock, holdOutside, line } from './helpers/outside';

const { GAME_ROOM_INFO, GAME_LOGIN_GAME_SERVER, GAME_SIT_DOWN, ERROR_OR_EXCEPTION } = ClientCmd;

const open = { show: true, hideRelation: 0, joinVip: 0, joinCannon: 0, joinCannonMax: 0, joinGold: 0, joinGoldMax: 0 };
const ROOMS = {
  1: open,
  2: { ...open, joinCannon: 100 },
  3: { ...open, joinGold: 5000 },
  4: { ...open, joinGold: 5000, joinGoldMax: 9000 },
  12: { ...open, joinGoldMax: 500 },
  13: { ...open, joinVip: 4 },
  14: { ...open, show: false },
};

const boxes: string[] = [];
const went = vi.fn();

beforeAll(async () => {
  holdOutside();
  startServices();
  showKeys();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  const servers = Object.keys(ROOMS).map((roomType) => ({
    roomType: +roomType,
    servierId: +roomType * 10,
    roomName: 'Reef',
  }));
  line().tell(GAME_ROOM_INFO, { serverRoomInfoItems: servers });
  await clock.pass(10);
  loginToRoomById(2); // the first call loads the table of rooms
  const tableText = JSON.stringify(ROOMS);
  await called('loadConfForVersion').reply(JSON.stringify({ tableName: 'roombaseinfo.csv', tableText }));
  PlayerData.decode({ score: 1000, toolsChange: [], unlockedCannon: 50 });
});

beforeEach(() => {
  holdOutside();
  boxes.length = 0;
  vi.spyOn(tips, 'tellPlayer').mockImplementation((words) => void boxes.push(keyOf(words)));
  vi.spyOn(changeScene, 'gotoScene').mockImplementation(async (scene, entered) => {
    went(scene);
    entered?.();
  });
  went.mockClear();
});

test.each([
  [2, 'enterRoom_error3 100'],
  [3, 'enterRoom_error8 5000'],
  [4, 'enterRoom_error6 5000 9000'],
  [12, 'enterRoom_error5 500'],
  [13, 'enterRoom_error7 4'],
  [14, 'enterRoom_error1 Reef'],
  [99, 'enterRoomFail'],
])('room %i says why it stays closed', async (roomType, ...words) => {
  const failed = vi.fn();
  const before = line().commands.length;
  await loginToRoomById(roomType, failed);
  expect([boxes, failed.mock.calls.length, line().commands.length]).toEqual([words, 1, before]);
});

test('one entry at a time leads to a seat, and a second tap changes nothing', async () => {
  room.tableId = 5;
  const second = vi.fn();
  await loginToRoomById(1);
  await loginToRoomById(1, second);
  expect(second).toHaveBeenCalledOnce();
  line().answer(GAME_LOGIN_GAME_SERVER, { user: { userId: 7 } });
  await clock.pass(10);
  const sitting = line().sent.filter(({ code }) => code === GAME_SIT_DOWN);
  expect(sitting.map(({ bytes }) => decodeRequest(GAME_SIT_DOWN, bytes).tableId)).toEqual([5]);
  line().answer(GAME_SIT_DOWN, { roomTypeId: 1, chairId: 2 });
  await clock.pass(10);
  expect([went.mock.calls, boxes, room.isLoggingInToGame]).toEqual([[['Game']], [], false]);
  expect(room.tableId).toBe(-1); // the next room has a table 5, too
  expect(GameUtil.instance.myChairId).toBe(2); // otherwise the game would take another player's news for its own
  expect([room.checkNormalMatch(), room.checkArena()]).toEqual([true, false]);
  room.gameTypeId = -1;
});

const refuse = (cmd: ClientCmd) => {
  const { id } = line().sent.findLast(({ code }) => code === cmd)!;
  line().tell(ERROR_OR_EXCEPTION, { errorcode: 99, cmd, msg: 'no' }, id);
};

test.each<[string, () => unknown]>([
  [
    'refuses the login',
    () => {
      room.seatWaitsIn = 1;
      refuse(GAME_LOGIN_GAME_SERVER);
    },
  ],
  ['does not answer', () => clock.pass(11_000)],
  [
    'has no seat',
    async () => {
      line().answer(GAME_LOGIN_GAME_SERVER, { user: { userId: 7 } });
      await clock.pass(10);
      refuse(GAME_SIT_DOWN);
    },
  ],
])('after a server that %s, the next entry begins anew', async (_, happens) => {
  room.tableId = 5;
  await loginToRoomById(1);
  await happens();
  await clock.pass(10);
  expect([boxes.length, went.mock.calls, room.isLoggingInToGame]).toEqual([1, [], false]);
  expect([room.tableId, room.seatWaitsIn]).toEqual([-1, 0]);
});

test('an entry whose scene never comes, because the line was cut meanwhile, does not close the way for good', async () => {
  vi.mocked(gotoScene).mockImplementation(async () => {});
  await loginToRoomById(1);
  line().answer(GAME_LOGIN_GAME_SERVER, { user: { userId: 7 } });
  await clock.pass(10);
  line().answer(GAME_SIT_DOWN, { roomTypeId: 1, chairId: 2 });
  await clock.pass(10);
  LoginManager.initParams(); // back in the Login scene
  const before = line().commands.length;
  loginToGame(10);
  expect(line().commands.length).toBe(before + 1);
});
