// The match of eight at the table, from the waiting room to the prize. The test plays the server.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { poolManager } from '#core/base/poolManager';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ConnectionManager } from '#core/session/ConnectionManager';
import * as changeScene from '#core/session/changeScene';
import { AudioManager } from '#core/sound/AudioManager';
import { Button } from '#engine/button';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { ArenaEightMatch } from '#features/arena/ArenaEightMatch';
import type { MatchOfEight } from '#features/arena/eightPrizes';
import { tableFish, tableParts, tablePools } from '#scenes/login/tableNeeds';
import { type Ranking, ranked, rowsOf } from '#scenes/table/contest/eightRows';
import { GameScene } from '#scenes/table/GameScene';
import type { WordButton } from '#ui';
import { OWN, openServices, playTable } from './helpers/gameScene';
import { line } from './helpers/outside';
import { openScene } from './helpers/scene';
import { OWN_ID } from './helpers/table';

const { GAME_MATCH_INFO, GAME_MATCH_CHANGE_COUNT, GAME_MATCH_BEGIN, GAME_MATCH_ENTER_INFO } = ClientCmd;
const { GAME_MATCH_CHANGE_RANK, GAME_MATCH_RESULT, GAME_MATCH_TAKE_AWARD } = ClientCmd;
const DIAMOND = 100002;

/** A ranking of eight players, in which the test's player has this rank. */
const ranking = (own: number, bulletCount = 200): Ranking =>
  Array.from({ length: 8 }, (_, i) => ({
    uid: i + 1 === own ? OWN_ID : 100 + i,
    nickName: `player${i}`,
    integral: 80 - i * 10,
    rank: i + 1,
    bulletCount,
  })) as Ranking;

test('the ranking shows the first three, and the own place with a neighbour', () => {
  const ranks = (own: number) => rowsOf(ranking(own), OWN_ID).map(({ rank }) => rank);
  expect([1, 4, 6, 8, 9].map(ranks)).toEqual([
    [1, 2, 3, 4, 5],
    [1, 2, 3, 4, 5],
    [1, 2, 3, 6, 7],
    [1, 2, 3, 7, 8],
    [1, 2, 3],
  ]);
  const after = ranked(ranking(6), OWN_ID, 75);
  expect(after.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  expect(after.findIndex(({ uid }) => uid === OWN_ID)).toBe(1);
});

beforeAll(async () => {
  await openServices();
  const seen = [views.ArenaEightWaitLayer, views.ArenaEightResultLayer].map(({ path }) => path);
  await resources.loadAll([...seen, ...resources.in('game/eightArena'), 'game/countDown', 'game/arena/arenaPlayer']);
});

beforeEach(() => void Object.assign(room, { gameTypeId: 11, eightMatch: true }));

test('a player waits, is called to the table, plays until the time is over, and gets his prize once', async () => {
  for (const cmd of [GAME_MATCH_INFO, GAME_MATCH_CHANGE_COUNT, GAME_MATCH_BEGIN, GAME_MATCH_ENTER_INFO] as const)
    PlayerData.registerData(cmd, true);
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const { instance } = GameUtil;
  Object.assign(instance, { netClose: false, myChairInfo: null });
  await resources.loadAll([...tableParts, ...tableFish(11)]);
  poolManager.reset();
  for (const [path] of tablePools(11)) await poolManager.createPool(path, 1);
  const prizes = [40, 20, 10].map((count) => ({ awards: [{ id: DIAMOND, count }] }));
  line().tell(GAME_MATCH_INFO, { type: 1, bulletCount: 300, gameMatchRankAwardInfos: prizes });
  line().tell(GAME_MATCH_CHANGE_COUNT, { count: 5 });
  await playTable(0.5);
  ConnectionManager.instance.currentSceneName = 'Game';
  await stage.show('Game');
  await playTable(1);
  const find = (name: string) => stage.scene!.findBelow(name)!;
  const words = (name: string) => (find(name) as Label).text;
  expect(words('countLabel')).toBe('5');
  const press = (name: string) =>
    (find(name).components.find((one) => 'click' in one) as WordButton & { click(): void }).click();
  await playTable(2.5);
  expect(line().commands).not.toContain(ClientCmd.GAMESERVER_SYNCFISH); // the player has no seat yet

  press('cancelBtn');
  line().tell(GAME_MATCH_BEGIN, { serverId: 1151 });
  await playTable(6); // it is too late to leave: the player is not sent to the hall while he goes to the table
  line().answer(ClientCmd.GAME_LOGIN_GAME_SERVER, { user: { userId: OWN_ID } });
  await playTable(0.25);
  const gameServerEnterRoomExt = { integral: 0, bulletCount: 300 };
  const userInfo = { userId: OWN_ID };
  line().answer(ClientCmd.GAME_SIT_DOWN, {
    chairId: OWN,
    roomTypeId: 11,
    nowCannoon: 10,
    userInfo,
    gameServerEnterRoomExt,
  });
  line().tell(GAME_MATCH_ENTER_INFO, { matchId: 3, endTime: PlayerData.getServerTime() + 12_000 });
  await playTable(5);
  expect(PopLayerManager.getPopView(views.ArenaEightWaitLayer)).toBeUndefined();
  const afterSeat = line().commands.slice(line().commands.indexOf(ClientCmd.GAME_SIT_DOWN));
  // a seat knows nothing of the skills in the former room, so they are asked for
  expect(afterSeat).toContain(ClientCmd.SKILL_STATUS_LIST);

  const sounds = vi.spyOn(AudioManager.instance, 'playEffect');
  for (const own of [5, 4, 6]) {
    line().tell(GAME_MATCH_CHANGE_RANK, { pKMatchIntegralRankItems: ranking(own) });
    await playTable(0.25);
  }
  expect(words('scoreLabel')).toBe('6');
  const heard = sounds.mock.calls.map(([path]) => path);
  expect(heard.filter((path) => path === AudioManager.ARENA_RANKUP)).toHaveLength(1);
  expect(heard.filter((path) => path === AudioManager.ARENA_RANKDOWN)).toHaveLength(1);

  heldBack.hold(OWN, { integral: 31 }); // coins that still fly
  line().tell(GAME_MATCH_RESULT, { pKMatchIntegralRankItems: ranking(2) });
  await playTable(2);
  const { maskNode } = stage.scene!.getBelow(GameScene)!;
  expect([maskNode.active, maskNode.width > stage.visibleWidth]).toEqual([true, true]); // the table is darkened
  expect(instance.netClose).toBe(true);
  line().tell(GAME_MATCH_RESULT, { pKMatchIntegralRankItems: ranking(2) }); // the same result again
  await playTable(8);
  expect(find('ArenaEightResultLayer').findBelow('rankLabel')).toMatchObject({ text: '2' });
  expect(heldBack.amount(OWN, 'integral')).toBe(0); // the own seat shows the same points as the list
  const travel = vi.spyOn(stage, 'show').mockResolvedValueOnce(true);
  for (let tap = 0; tap < 2; tap++) press('quitBtn');
  await playTable(0.25);
  expect(line().commands.filter((cmd) => cmd === GAME_MATCH_TAKE_AWARD)).toHaveLength(1);
  line().answer(GAME_MATCH_TAKE_AWARD, {});
  await playTable(0.25);
  expect(instance.jumpArenaData).toEqual({ id: DIAMOND, count: 20 });
  expect([travel.mock.calls.length, room.isGameToHall]).toEqual([1, true]);
  expect(line().commands.at(-1)).toBe(ClientCmd.GAME_LEAVE_ROOM);
});

test('who joins a match that has begun can fire at once', async () => {
  line().tell(GAME_MATCH_INFO, { type: 3, bulletCount: 300 });
  await playTable(0.25);
  await stage.show('Game');
  await playTable(0.5);
  const { bulletLayer, btnNode } = stage.scene!.getBelow(GameScene)!;
  expect([bulletLayer.node.active, btnNode.children[0]!.active]).toEqual([true, true]);
});

test('who has cancelled before the waiting room opened does not wait there for ever', async () => {
  PlayerData.registerData(ClientCmd.GAME_MATCH_CANCEL, true);
  line().tell(GAME_MATCH_INFO, { type: 1, bulletCount: 300 });
  line().tell(ClientCmd.GAME_MATCH_CANCEL, { result: 1 });
  await playTable(0.25);
  await stage.show('Game');
  await playTable(0.5);
  const leaves = vi.spyOn(changeScene, 'loginOut').mockReturnValue();
  line().answer(ClientCmd.GAME_MATCH_CANCEL, { result: 1 });
  await playTable(0.25);
  expect(leaves).toHaveBeenCalledTimes(1);
});

test('who leaves the waiting room when the match has begun plays after all', async () => {
  PlayerData.registerData(GAME_MATCH_BEGIN, true);
  line().tell(GAME_MATCH_INFO, { type: 1, bulletCount: 300 });
  await playTable(0.25);
  await stage.show('Game');
  await playTable(4);
  const leaves = vi.spyOn(changeScene, 'loginOut').mockReturnValue();
  line().tell(GAME_MATCH_BEGIN, { serverId: 1151 });
  await playTable(0.25);
  stage.scene!.findBelow('cancelBtn')!.getBelow(Button)!.click();
  await playTable(6);
  expect(leaves).not.toHaveBeenCalled();
});

test('who comes to the table before the news of his match waits there, and sees the prizes when it comes', async () => {
  PlayerData.registerData(GAME_MATCH_INFO, true);
  GameUtil.instance.myChairInfo = null;
  await stage.show('Game');
  await playTable(0.5);
  expect(PopLayerManager.getPopView(views.ArenaEightWaitLayer)).toBeDefined();
  line().tell(GAME_MATCH_INFO, { type: 1, gameMatchRankAwardInfos: [{ awards: [{ id: DIAMOND, count: 40 }] }] });
  await playTable(0.25);
  const words: string[] = [];
  stage.scene!.walk((node) => void words.push(String((node as Label).text)));
  expect(words).toContain('x40');
});

test('who has cancelled, and signs up again before the answer, waits for his match', async () => {
  const travel = vi.spyOn(changeScene, 'gotoScene').mockImplementation(async (_, onWay) => onWay?.());
  room.gameTypeId = GameTypeId.none;
  await openScene();
  await resources.load(views.ArenaEightMatchLayer.path);
  PopLayerManager.popView(views.ArenaEightMatchLayer, {
    type: 1,
    gameMatchRankAwardInfos: [] as unknown,
  } as MatchOfEight);
  await playTable(0.5);
  const page = stage.scene!.getBelow(ArenaEightMatch)!;
  page.cancelBtnListener();
  page.signBtnListener();
  line().answer(ClientCmd.GAME_MATCH_CANCEL, { result: 1 });
  line().answer(ClientCmd.GAME_MATCH_SINGUP, { result: 1 });
  line().tell(GAME_MATCH_INFO, { type: 1, bulletCount: 300 });
  await playTable(0.5);
  await stage.show('Game');
  await playTable(6);
  expect(travel.mock.calls.map(([scene]) => scene)).toEqual(['Game']);
  expect(PopLayerManager.getPopView(views.ArenaEightWaitLayer)).toBeTruthy();
});
