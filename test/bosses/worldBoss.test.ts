// The world bosses, whom all tables of a room fight together, as the players see them.
import { beforeAll, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { FishConfig } from '#core/fish/FishConfig';
import { lifeOf } from '#core/fish/tracks/index';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { resources } from '#engine/resources';
import { APP_HIDE, APP_SHOW, stage } from '#engine/stage';
import { BossFishAwardList } from '#scenes/table/bosses/worldBoss/BossFishAwardList';
import { FrameComponent } from '#scenes/table/FrameComponent';
import { FishLayer } from '#scenes/table/sea/FishLayer';
import { openGame, openServices, playTable, shown } from '../helpers/gameScene';
import { clock, line } from '../helpers/outside';
import { OWN_ID } from '../helpers/table';

beforeAll(openServices);

/** To and fro. */
const TRACK = 20001;
const inSea = (id: number) => !!FishLayer.instance.getFishByMainID(id, 0);

test.each([
  ['the sea god', 4, 80],
  ['the pirate ship', 2, 29],
])('%s is announced, fought and settled, and leaves the table as it was', async (_, room, fishType) => {
  await openGame(room, []);
  const { instance: sea } = FishLayer;
  const find = (name: string) => !!stage.scene!.findBelow(name);
  const warn = (warnType: number, warnPreTime: number) => {
    const warnTimeStamp = PlayerData.getServerTime();
    line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType, warnType, warnPreTime, warnTimeStamp });
  };
  warn(1, 20);
  await playTable(1);
  expect([find('BossCountDown'), sea.isPlayWorldBgm]).toEqual([true, true]);
  warn(2, 10);
  const bornTime = PlayerData.getServerTime() + 10_000;
  const iActFrame = FrameComponent.getInstance().getClientFrame() + 200;
  const boss = { iMainID: 9, iFishType: fishType, iActFrame, iTrackOrScriptID: TRACK, bornTime, lifeTime: 90 };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...boss, maxHP: 500, curHP: 500, curShield: 1 }] });
  await playTable(14);
  expect([find('BossCountDown'), find('RedLightEffect'), inSea(9)]).toEqual([false, true, true]);

  line().tell(ClientCmd.WORLDBOSS_SYNC_HP, { fishID: 9, curHP: 100, reduceHP: 400 });
  const ring = sea.getFishByMainID(9, 0)!.findBelow('circleNode0')!;
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType, killerID: OWN_ID });
  await playTable(0.5);
  expect([ring.isValid, ring.opacity]).toEqual([true, 0]);
  const bossWiners = [{ userName: 'me', addScore: 5000 }];
  line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: fishType, bossWiners });
  line().tell(ClientCmd.WORLDBOSS_SYNC_PLAYERAWARD, { uid: OWN_ID, treasure: { score: 6000, uid: OWN_ID, isSelf: 1 } });
  await playTable(12);
  stage.scene!.getBelow(BossFishAwardList)!.closeBtnClick();
  await playTable(1);
  expect([find('RedLightEffect'), inSea(9), sea.isPlayWorldBgm, fireStops.any]).toEqual([false, false, false, false]);
  expect(shown()).toBe(6000);
});

test.each([
  [2, 6],
  [1, 0],
])('the alarm sounds once, before the boss is here (warning %i)', async (warnType, left) => {
  await openGame(4);
  const begin = PlayerData.getServerTime();
  const alarms: number[] = [];
  const sound = () => alarms.push(Math.round(10 - (PlayerData.getServerTime() - begin) / 1000));
  bus.on(ConstantVals.PLAY_BOSS_WARNING, sound, alarms);
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType: 80, warnType, warnPreTime: 10, warnTimeStamp: begin });
  await playTable(13);
  bus.offTarget(alarms);
  expect(alarms).toEqual([left]);
});

test('the water closes over a world boss that gets away, and its banner says so', async () => {
  await openGame(4);
  bus.emit('worldBossAppear', true, 0);
  await playTable(1);
  const shown = () => ['ring3', 'WBossShowUp'].map((name) => !!stage.scene!.findBelow(name));
  const first = shown();
  await playTable(2);
  expect([first, shown()]).toEqual([
    [true, false],
    [false, true],
  ]);
});

test('a player who sits down while a world boss swims hears its music, but no alarm, and sees no countdown', async () => {
  await openGame(4, [80]);
  const warnTimeStamp = PlayerData.getServerTime() - 60_000;
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType: 80, warnType: 2, warnPreTime: 10, warnTimeStamp });
  await playTable(1);
  const shown = ['BossCountDown', 'WBossShowUp'].filter((name) => stage.scene!.findBelow(name));
  expect([FishLayer.instance.isPlayWorldBgm, shown]).toEqual([true, []]);
});

test('a player who sits down in his last seconds does not find a sea that he has left behind', async () => {
  await openGame(4);
  const change = vi.fn();
  bus.on(ConstantVals.CHANGE_GAME_BG, change, change);
  const warnTimeStamp = PlayerData.getServerTime();
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType: 80, warnType: 3, warnPreTime: 5, warnTimeStamp });
  await playTable(1);
  bus.offTarget(change);
  expect(change).not.toHaveBeenCalled();
});

test.each([
  ['the sea god', 4, 80],
  ['the pirate ship', 2, 29],
])('%s came and got away while the page was hidden, and leaves nothing behind', async (_, room, fishType) => {
  await openGame(room);
  const { instance: sea } = FishLayer;
  const warn = (warnType: number, warnPreTime: number) => {
    const warnTimeStamp = PlayerData.getServerTime();
    line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType, warnType, warnPreTime, warnTimeStamp });
  };
  bus.emit(APP_HIDE);
  warn(2, 1);
  await clock.pass(1000);
  const tenSecondsLeft = 10 * FishConfig.FramesPerSecond - lifeOf(fishType, TRACK);
  const iActFrame = FrameComponent.getInstance().getClientFrame() + tenSecondsLeft;
  const boss = { iMainID: 9, iFishType: fishType, iActFrame, iTrackOrScriptID: TRACK, lifeTime: 10 };
  const health = { maxHP: 500, curHP: 500, bornTime: PlayerData.getServerTime() };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...boss, ...health }] });
  await clock.pass(1000);
  const find = (name: string) => !!stage.scene!.findBelow(name);
  expect([find('BossProgressBar'), find('RedLightEffect'), sea.isPlayWorldBgm]).toEqual([true, true, true]);
  await clock.pass(4000);
  warn(3, 5);
  await clock.pass(6000);
  bus.emit(APP_SHOW);
  await playTable(6);
  expect([find('BossProgressBar'), find('RedLightEffect'), sea.isPlayWorldBgm]).toEqual([false, false, false]);
});

test('a world boss that came and went while the page was hidden leaves nothing behind', async () => {
  await openGame(4);
  const { instance: sea } = FishLayer;
  bus.emit(APP_HIDE);
  const warnTimeStamp = PlayerData.getServerTime();
  line().tell(ClientCmd.BOSSFISH_OUT_PREWARN, { fishType: 80, warnType: 2, warnPreTime: 10, warnTimeStamp });
  await clock.pass(12_000);
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType: 80, killerID: 77 });
  line().tell(ClientCmd.WORLDBOSS_DEATH_ACCOUNT, { bossType: 80 });
  await clock.pass(1000);
  bus.emit(APP_SHOW);
  await playTable(6);
  expect([sea.isPlayWorldBgm, fireStops.any, !!stage.scene!.findBelow('BossCountDown')]).toEqual([false, false, false]);
});

test('the bar and the red light of a world boss who has gone before they have loaded do not come', async () => {
  await openGame(4);
  const { load } = resources;
  let arrive = () => {};
  const late = new Promise<void>((here) => (arrive = here));
  vi.spyOn(resources, 'load').mockImplementation((async (path: string) => {
    if (/bossProgressBar|glow/.test(path)) await late;
    return load.call(resources, path);
  }) as typeof load);
  const iActFrame = FrameComponent.getInstance().getClientFrame();
  const boss = { iMainID: 9, iFishType: 80, iActFrame, iTrackOrScriptID: TRACK, lifeTime: 90 };
  const health = { maxHP: 500, curHP: 500, bornTime: PlayerData.getServerTime() };
  line().tell(ClientCmd.GAMESERVER_OUT_FISH, { fishItemProtos: [{ ...boss, ...health }] });
  await playTable(2);
  line().tell(ClientCmd.WORLDBOSS_DIE, { fishID: 9, fishType: 80, killerID: 77 });
  await playTable(10);
  arrive();
  await playTable(1);
  const shown = ['BossProgressBar', 'RedLightEffect'].filter((name) => stage.scene!.findBelow(name));
  expect([inSea(9), shown]).toEqual([false, []]);
});
