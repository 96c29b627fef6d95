// The relief: players who can't pay a shot any more get free gold, and those who are too rich for the first room are told to
// leave it.

import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { getJsonByFileName } from '#core/base/tables';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { ReliefData, ReliefMgr } from '#core/player/ReliefMgr';
import { room } from '#core/player/room';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import * as changeScene from '#core/session/changeScene';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { Flyers } from '#ui/table';
import { tap } from './engine/stage';
import { OTHER, OWN, openGame, openServices, playTable, shown } from './helpers/gameScene';
import { called, line } from './helpers/outside';
import { hasToured, OWN_ID, sent } from './helpers/table';

const { RELIEFFUND_HAPPEN, SYNC_RELIEFFUND_INFO, REQ_GET_RELIEFFUND, RET_GET_RELIEFFUND } = ClientCmd;
const MIN = 10;
const seat = { minCanoon: MIN };

beforeAll(async () => {
  await openServices();
});

const partOf = (chair: number, name: string) => stage.scene!.findBelow(`battery${chair}`)!.findBelow(name)!;
const isShown = (name: string, chair = OWN) => partOf(chair, name).active;
const tip = () => (partOf(OWN, 'label_tip') as Label).text;
const reports = () => sent(RELIEFFUND_HAPPEN).length;

function grant(state: number, daytimes: number, seconds = 0) {
  const begintime = PlayerData.getServerTime();
  line().tell(SYNC_RELIEFFUND_INFO, { uid: OWN_ID, state, daytimes, begintime, endtime: begintime + seconds * 1000 });
}

async function open(gold: number) {
  ReliefMgr.resetReliefData();
  line().sent.length = 0;
  await openGame(1, [], { gold, seat });
}

test('a broke player reports it once, waits, and takes his gold with a tap', async () => {
  await open(MIN - 1);
  PlayerData.decode({ curSkin: 1 }); // a message that changes nothing about the gold
  await playTable(1);
  expect([isShown('outNode'), isShown('relieveTip'), reports()]).toEqual([true, false, 1]);
  await playTable(10); // the server has ignored the report, since shots were still flying
  expect(reports()).toBe(2);

  grant(1, 1, 65);
  await playTable(1.3);
  expect([tip(), reports()]).toEqual(['领取免费金币倒计时：01:03', 2]);
  await playTable(60);
  expect(tip()).toBe('领取免费金币倒计时：00:03');
  await playTable(5);
  expect(tip()).toBe('赶快点击领取免费金币吧!');
  tap(partOf(OWN, 'relieveTip'));
  expect(sent(REQ_GET_RELIEFFUND)).toHaveLength(1);

  const coins = vi.spyOn(Flyers.prototype, 'throw');
  const tr = { score: 12_009, isSelf: 1, uid: OWN_ID };
  line().tell(RET_GET_RELIEFFUND, { awardScore: 12_000, curScore: 12_009, tr });
  grant(2, 1);
  await playTable(1);
  expect([shown(), isShown('outNode'), isShown('relieveTip')]).toEqual([12_009, false, false]);
  const drawn: Node[] = [];
  partOf(OWN, 'bankruptcy').parent!.parent!.walk((node) => drawn.push(node));
  const coinsAt = drawn.findIndex((node) => node.get(Flyers));
  expect(drawn.indexOf(partOf(OWN, 'label_success'))).toBeGreaterThan(coinsAt); // the words lie above the coins
  expect((partOf(OWN, 'label_success') as Label).text).toBe('恭喜您成功领取12000金币！');
  await playTable(2);
  expect(isShown('relieveSuccess')).toBe(false);
  expect(coins).toHaveBeenCalledTimes(100);
});

test('no seat is called broke while it has a free gun', async () => {
  await open(MIN - 1);
  const seen = [isShown('outNode')];
  for (const isHere of [true, false]) {
    bus.emit(`FREE_GUN${OWN}`, isHere);
    PlayerData.decode({ curSkin: 1 });
    seen.push(isShown('outNode'));
  }
  expect(seen).toEqual([true, false, true]);
});

test('after the third relief of a day nothing is left to report or to tap', async () => {
  await open(MIN - 1);
  const before = reports();
  grant(2, 3);
  await playTable(12);
  tap(partOf(OWN, 'relieveTip'));
  expect([tip(), reports(), sent(REQ_GET_RELIEFFUND)]).toEqual(['今日免费金币已领完，请明日再来！', before, []]);
});

test('the next day brings new reliefs, and so does another account', async () => {
  await open(MIN - 1);
  const usedUp = async () => {
    grant(2, 3);
    await playTable(0.1);
    return ReliefData.instance.reliefFundInfo;
  };
  expect(await usedUp()).toMatchObject({ state: 2, daytimes: 3 });
  PlayerData.setServerTime(PlayerData.getServerTime() + 86_400_000);
  expect(ReliefData.instance.reliefFundInfo).toMatchObject({ state: 0, daytimes: 0 });
  const { userId } = PlayerData;
  await usedUp();
  PlayerData.userId = OWN_ID + 1;
  expect(ReliefData.instance.reliefFundInfo).toMatchObject({ state: 0, daytimes: 0 });
  PlayerData.userId = userId;
});

test("each seat shows whether its player is broke, which he is when he can't pay for a single shot", async () => {
  await open(MIN);
  const balance = (gold: number) => bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${OTHER}`, { gold });
  const seen = [isShown('outNode'), isShown('outNode', OTHER)];
  balance(0);
  seen.push(isShown('outNode', OTHER));
  balance(1); // the price of the smallest shot in that seat
  seen.push(isShown('outNode', OTHER));
  expect([seen, reports()]).toEqual([[false, false, true, false], 0]);
});

// ── out of the novice room ──

test.each([
  ['leads to the first classic room, once', 200_000, 2, 0],
  ['passes by a room that would refuse him for his gold', 200_000, 3, 200_001],
  ['does not exist where the novice room takes everybody', 0, undefined, 0],
])('the way on %s', async (_, joinGoldMax, offered, mostInNext) => {
  const table = getJsonByFileName('roombaseinfo', true);
  const next = { roomType: 2, show: true, joinCannon: 100, joinGoldMax: mostInNext };
  const tableText = JSON.stringify({ 1: { roomType: 1, joinGoldMax }, 2: next, 3: { roomType: 3, show: true } });
  await called('loadConfForVersion').reply(JSON.stringify({ tableName: 'roombaseinfo.csv', tableText }));
  await table;
  const servers = [2, 3].map((roomType) => ({ roomType, servierId: roomType * 100 }));
  room.roomInfoResp = { serverRoomInfoItems: servers } as never;
  hasToured();
  await open(200_000);
  const goes = vi.spyOn(changeScene, 'gotoScene').mockResolvedValue();
  const box = () => stage.scene!.findBelow('TipsLayer_1');
  expect(!!box()).toBe(false);
  PlayerData.decode({ score: 200_001, toolsChange: [] });
  PlayerData.decode({ score: 200_002, toolsChange: [] });
  await playTable(1);
  expect(!!box()).toBe(!!offered);
  if (!offered) return;
  expect(turns.isCovered).toBe(true); // what he has bought is shown when he has read this
  tap(box()!.findBelow('btnSure')!);
  await playTable(0.5);
  line().answer(ClientCmd.GAME_LEAVE_ROOM, { chairid: OWN });
  await playTable(0.1);
  line().answer(ClientCmd.GAME_LOGIN_GAME_SERVER, { user: { userId: OWN_ID } });
  await playTable(0.1);
  line().answer(ClientCmd.GAME_SIT_DOWN, { chairId: 0, roomTypeId: offered, userInfo: { userId: OWN_ID } });
  await playTable(0.1);
  expect(sent(ClientCmd.GAME_LOGIN_GAME_SERVER)).toMatchObject([{ serverId: offered * 100 }]);
  expect([room.gameTypeId, GameUtil.instance.myChairInfo!.roomTypeId]).toEqual([offered, offered]);
  expect(goes.mock.calls).toEqual([['Game']]);
});
