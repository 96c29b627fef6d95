// Messages that the game has not asked for: how far the tour has come, purchases, finished tasks, tables.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { scene_tips } from '#core/fish/sceneTips';
import { LevelManager } from '#core/items/LevelManager';
import { tell } from '#core/net/requests';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import * as tips from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type AnswerFields, decodeRequest } from '#core/proto/messages';
import { RoomIntroduceData } from '#core/rooms/RoomIntroduceData';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { stage } from '#engine/stage';
import { mergeGuides } from '#features/guide/guides';
import { NewTaskConf } from '#features/tasks/NewTaskConf';
import { reqConfigTable } from '../src/configTables';
import { startServices } from '../src/services';
import { called, calls, clock, holdOutside, line, settle, webAnswer } from './helpers/outside';

const { USER_CHANGE_GUIDE, HALL_MALL_PAY_SUCCESS, PUSH_TASK_REWARDS_STATUS } = ClientCmd;
const { PLAY_UNLOCK_CANNON } = ConstantVals;
const { LOCAL_GUIDE_ID, LOCAL_MODULE_ID, LOCAL_TRIGGER_ID } = StorageKeys;

/** The views that were opened, with their data. */
let views: { view: ViewEntry; data: unknown }[] = [];

beforeAll(async () => {
  holdOutside();
  startServices();
  tell(ClientCmd.LANGUAGE_CODE, { languageCode: '1' });
  line().open();
  await clock.pass(10);
});

beforeEach(() => {
  holdOutside();
  views = [];
  calls.length = 0;
  stage.sceneName = 'Hall';
  vi.spyOn(tips, 'tellPlayer').mockReturnValue(undefined);
  vi.spyOn(PopLayerManager, 'popView').mockImplementation((view, data) => void views.push({ view, data }));
});

const push = async <C extends keyof typeof ClientCmd>(cmd: (typeof ClientCmd)[C], fields: object) => {
  line().tell(cmd as typeof HALL_MALL_PAY_SUCCESS, fields as AnswerFields<typeof HALL_MALL_PAY_SUCCESS>);
  await clock.pass(10);
};

/** Answers one upload after the other, and returns what was sent. */
async function uploads() {
  const sent: string[] = [];
  for (;;) {
    await settle();
    const call = called(`${USER_CHANGE_GUIDE}`);
    if (!call) return sent;
    calls.splice(calls.indexOf(call), 1);
    const { guideType, guideInfo } = decodeRequest(USER_CHANGE_GUIDE, new Uint8Array(call.options!.body as Uint8Array));
    sent.push(`${guideType}: ${guideInfo}`);
    await call.reply(null);
    await clock.pass(10);
  }
}

test.each([
  ['the device is ahead', '7', '5', 7, ['1: 7']],
  ['the server is ahead', '3', '5', 5, []],
  ['only the server knows', null, '5', 5, []],
  ['the server knows that it is over', '3', '-1', -1, []],
  ['the device knows that it is over', '-1', '5', -1, ['1: -1']],
])('the tutorial goes on where the player has come furthest: %s', async (_, here, there, step, sent) => {
  PlayerData.userId = 7;
  platform.storage.removeItem(`${LOCAL_GUIDE_ID}7`);
  if (here) platform.storage.setItem(`${LOCAL_GUIDE_ID}7`, here);
  for (const key of [LOCAL_MODULE_ID, LOCAL_TRIGGER_ID]) platform.storage.removeItem(`${key}7`);
  mergeGuides({ newPlayerGuide: there, moduleGuideInfo: '', touchGuideInfo: '' });
  expect([PlayerData.getGuideId(), await uploads()]).toEqual([step, sent]);
});

test('guides that are done on either side stay done, and every change is uploaded in turn', async () => {
  PlayerData.userId = 8;
  platform.storage.setItem(`${LOCAL_MODULE_ID}8`, '1|2');
  mergeGuides({ newPlayerGuide: '3', moduleGuideInfo: '2|3', touchGuideInfo: '' });
  PlayerData.addTriggerData(20001);
  PlayerData.setGuideData({ id: 4 });
  PlayerData.setGuideData({ id: 4 });
  expect(PlayerData.getModuleData()).toBe('1|2|3');
  expect(await uploads()).toEqual(['2: 1|2|3', '1: 4', '3: 20001']);
});

test.each([
  ['5', ['3: 4|5', '3: 4|5']],
  ['4', ['3: 4']],
])('hints that only the server knew are told twice, others once: %s', async (there, sent) => {
  PlayerData.userId = 9;
  platform.storage.setItem(`${LOCAL_TRIGGER_ID}9`, '4');
  platform.storage.removeItem(`${LOCAL_MODULE_ID}9`);
  mergeGuides({ newPlayerGuide: '3', moduleGuideInfo: '', touchGuideInfo: there });
  expect(await uploads()).toEqual(sent);
});

test('a purchase in the hall brings its balance, one at a table leaves that to the table', async () => {
  const paid = { jfdId: 'LB_02', vip: 2, rmb: 30, treasure: { score: 500 } };
  await push(HALL_MALL_PAY_SUCCESS, paid);
  expect([PlayerData.getGold(), PlayerData.getTimeOfNoble(), PlayerData.getNowPayMoney()]).toEqual([500, 29, 30]);
  room.gameTypeId = 1;
  await push(HALL_MALL_PAY_SUCCESS, { ...paid, treasure: { score: 900 } });
  room.gameTypeId = -1;
  expect([PlayerData.getGold(), PlayerData.getTimeOfNoble(), PlayerData.getNowPayMoney()]).toEqual([500, 59, 60]);
});

test('a frame that comes with a purchase is there at once, whatever window is open', async () => {
  await push(HALL_MALL_PAY_SUCCESS, { jfdId: 'JB_05' });
  await webAnswer(ClientCmd.USER_PROFILE_DISPLAY, { payFaceEndTime: 5000 });
  await clock.pass(10);
  expect(PlayerData.getPayFaceEndTime()).toBe(5000);
});

test.each([
  ['a new cannon is unlocked when the player has seen what he bought', [], 1],
  ['a cannon that the player has already comes as something else', [{ id: 100002, count: 5 }], 0],
])('%s', async (_, cannonTransItems, unlocked) => {
  const unlock = vi.fn();
  bus.on(PLAY_UNLOCK_CANNON, unlock);
  await push(HALL_MALL_PAY_SUCCESS, { jfdId: 'SC_02', unlockedCannon: 300, cannonTransItems, showItem: { score: 9 } });
  expect(tips.tellPlayer).toHaveBeenCalled();
  const [gains, onClose] = views[0]!.data as [unknown, () => void];
  expect([views[0]!.view, gains]).toEqual([ViewConstantVals.RechargeSuccessLayer, [[100001, 9]]]);
  onClose();
  expect(unlock).toHaveBeenCalledTimes(unlocked);
  bus.off(PLAY_UNLOCK_CANNON, unlock);
});

test('where the tables cannot be had, the game has its own, in the language that is read now', async () => {
  for (const [language, name] of [
    ['zh', '技能高手'],
    ['en', 'Skill Master'],
    ['zh', '技能高手'],
  ] as const) {
    Language.name = language;
    reqConfigTable();
    await called('2006').reply(null, { status: 500 });
    calls.length = 0;
    await expect.poll(() => NewTaskConf.dailyTaskInfos.map((task) => task.name)).toContain(name);
  }
  expect([LevelManager.getLevelExp(1) > 0, RoomIntroduceData.data.length > 0]).toEqual([true, true]);
});

test('a finished task is announced once, and not in the middle of a scene change', async () => {
  const banner = vi.spyOn(PopLayerManager, 'showGrowthTasksGame').mockReturnValue(undefined as never);
  const row = (id: string) => ({ id, tasktype: 1, groups: 1, number: 5 });
  const taskSys = { CZ_1: row('CZ_1'), MR_2: { ...row('MR_2'), tasktype: 16 }, MR_1: row('MR_1') };
  const tipRows = [
    { room: 0, text: 'everywhere', show: 1 },
    { room: '3', text: 'here', show: '1' },
    { room: 1, text: 'hidden', show: 0 },
  ];
  reqConfigTable();
  const list = Object.entries({ 'taskSys_conf.csv': taskSys, 'room_tips.csv': tipRows, 'unknown.csv': 1 });
  await called('2006').reply(
    JSON.stringify({ list: list.map(([tableName, table]) => ({ tableName, tableText: JSON.stringify(table) })) }),
  );
  expect(NewTaskConf.dynamicConfig.map(({ id }) => id)).toEqual(['MR_2']);
  expect([scene_tips[1], scene_tips[3]]).toEqual([['everywhere'], ['everywhere', 'here']]);

  const finished = { webTaskStatus: [{ taskId: 'CZ_1', curVal: 5, status: 1 }] };
  room.isExchangingScene = true;
  await push(PUSH_TASK_REWARDS_STATUS, finished);
  expect(banner).not.toHaveBeenCalled();
  room.isExchangingScene = false;
  LoginManager.isGrowthTasksGameExists = false; // the banner has closed
  await push(PUSH_TASK_REWARDS_STATUS, finished);
  expect(banner.mock.calls).toEqual([[[expect.objectContaining({ id: 'CZ_1', curVal: 5, status: 1 })]]]);
});
