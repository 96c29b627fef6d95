// Who sees a room and who may enter it.

import { beforeAll, beforeEach, expect, test } from 'vitest';
import { getJsonByFileName } from '#core/base/tables';
import { HttpUtil } from '#core/line/HttpUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import {
  checkGuideOpenRoom,
  checkHideRoom,
  checkHideRoomOnLine,
  checkJoinRoom,
  type RoomBaseInfoRow,
} from '#core/rooms/rooms';
import { called, holdOutside } from './helpers/outside';

const ROOM = 2;
const OPEN: RoomBaseInfoRow = {
  show: true,
  hideVip: 0,
  hideCannon: 0,
  hideGold: 0,
  hideRelation: 0,
  joinVip: 0,
  joinCannon: 0,
  joinCannonMax: 0,
  joinGold: 0,
  joinGoldMax: 0,
  cannonUnlockLimit: 0,
};

async function takeTable(row: Partial<RoomBaseInfoRow>) {
  const table = getJsonByFileName('roombaseinfo', true);
  const tableText = JSON.stringify({ [ROOM]: { ...OPEN, ...row } });
  await called('loadConf').reply(JSON.stringify({ tableName: 'roombaseinfo.csv', tableText }));
  await table;
}

beforeAll(() => {
  holdOutside();
  HttpUtil.init();
});

beforeEach(() => {
  room.roomInfoResp = {} as never;
  PlayerData.refresh({ vipLevel: 3, unlockedCannon: 100 });
  PlayerData.initItem({ score: 5000, item: [] });
  PlayerData.setHistoryGold(9000);
});

test.each([
  ['open to all', {}, 1, 1],
  ['closed', { show: false }, -2, -1],
  ['outgrown by one of three', { hideRelation: 2, hideVip: 3, hideCannon: 500 }, -1, -1],
  ['not outgrown until all three are reached', { hideRelation: 1, hideVip: 3, hideCannon: 100 }, 1, 1],
  ['outgrown by all three', { hideRelation: 1, hideVip: 3, hideCannon: 100, hideGold: 9000 }, -1, -1],
  ['VIP comes before the cannon', { joinVip: 4, joinCannon: 500 }, 1, -7],
  ['cannon too small', { joinCannon: 500 }, 1, -3],
  ['cannon too large', { joinCannonMax: 50 }, 1, -4],
  ['too little gold', { joinGold: 5001 }, 1, -5],
  ['too much gold', { joinGoldMax: 4999, cannonUnlockLimit: 100 }, 1, -6],
  ['too much gold, but a small cannon', { joinGoldMax: 4999, cannonUnlockLimit: 101 }, 1, 1],
])('%s', async (_, row, shown, result) => {
  await takeTable(row);
  expect(await checkHideRoom(ROOM)).toBe(shown);
  expect((await checkJoinRoom(ROOM)).result).toBe(result);
  expect(checkGuideOpenRoom(ROOM)).toBe(result === 1);
});

test('the gold that a guide asks about counts instead of the player’s', async () => {
  await takeTable({ joinGold: 6000 });
  expect([checkGuideOpenRoom(ROOM), checkGuideOpenRoom(ROOM, 6000)]).toEqual([false, true]);
});

test('as long as the rooms are not known, no player is told that he has outgrown one', async () => {
  await takeTable({});
  expect(await checkHideRoom(99)).toBe(-3);
  expect(await checkJoinRoom(99)).toEqual({ result: -2 });
  room.roomInfoResp = undefined as never;
  expect([await checkHideRoom(ROOM), checkHideRoomOnLine(ROOM)]).toEqual([-4, false]);
  expect(await checkJoinRoom(ROOM)).toEqual({ result: -1 });
});
