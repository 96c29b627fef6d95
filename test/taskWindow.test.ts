// The task window: which tasks it lists in which order, and that every reward reaches the player.
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { FBMessage } from '#core/proto/FBMessage';
import { encodeAnswer } from '#core/proto/messages';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import { GuideTrigger } from '#features/guide/GuideTrigger';
import type { DailyTasksItem } from '#features/tasks/DailyTasksItem';
import { GrowthTasksGame } from '#features/tasks/GrowthTasksGame';
import { NewTaskConf, setTasks, type TaskConfRow } from '#features/tasks/NewTaskConf';
import { NewTaskLayer } from '#features/tasks/NewTaskLayer';
import { keepTask, openTasks } from '#features/tasks/openTasks';
import { TASK_TABLE } from '#server/tables/tasks';
import { holdOutside } from './helpers/outside';
import { openScene, playScene, switchOff } from './helpers/scene';

const { WEB_TASK_LIST, WEB_TASK_STATUS, WEB_TASK_REWARDS } = ClientCmd;
const { newTaskLayer, CongratulationsLayer } = ViewConstantVals;

interface Asked {
  readonly cmd: number;
  readonly fields: { readonly moduleId?: string; readonly taskId?: string };
  readonly answer: (answer: object | null) => void;
}
let asked: Asked[] = [];
let states: Record<string, number> = {};

/** Answers requests for progress at once; claims wait for the test. */
const report = (moduleId = '') =>
  Object.entries(states)
    .filter(([id]) => id.startsWith(moduleId))
    .map(([taskId, status]) => ({ taskId, status, curVal: status ? 200 : 3 }));

beforeAll(() => {
  holdOutside();
  const send = (cmd: number, fields: Asked['fields'], answer: Asked['answer']) => {
    asked.push({ cmd, fields, answer });
    if (cmd === WEB_TASK_LIST) answer({ queryTask: [{ moduleId: 'MR' }, { moduleId: 'CZ' }] });
    if (cmd === WEB_TASK_STATUS) answer({ webTaskStatus: report(fields.moduleId) });
  };
  senders.web = send as unknown as typeof senders.web;
});

beforeEach(async () => {
  asked = [];
  setTasks(structuredClone(TASK_TABLE) as Record<string, TaskConfRow>);
  await openScene();
  switchOff(); // all features are on
  await resources.loadAll([newTaskLayer.path, CongratulationsLayer.path]);
});

async function open(taskId = '') {
  keepTask(taskId);
  openTasks();
  await playScene(0.5);
}

const layer = () => {
  let found: NewTaskLayer | undefined;
  stage.world.walk((node) => void (found ??= node.get(NewTaskLayer)));
  return found!;
};
const rows = () =>
  layer()
    .daily.mScrollView.items.toSorted((a, b) => a.itemID - b.itemID)
    .map((cell) => cell as DailyTasksItem);
const names = () => rows().map(({ taskName }) => taskName.text);
const claims = () => asked.filter(({ cmd }) => cmd === WEB_TASK_REWARDS);
const isOpen = () => PopLayerManager.isPopLayerExists(CongratulationsLayer);

test('tasks with a reward to claim come first, and leave the list when it has been claimed', async () => {
  const daily = Object.keys(TASK_TABLE).filter((id) => id.startsWith('MR'));
  states = { ...Object.fromEntries(daily.map((id) => [id, 0])), MR_10001: -1, MR_10010: 1, MR_10011: 1 };
  await open();
  expect(names().slice(0, 2)).toEqual(['小有收获', '满载而归']);
  const [first, second] = rows();
  first!.claimClick();
  second!.claimClick(); // the first claim has not been answered yet
  first!.claimClick();
  expect(claims().map(({ fields }) => fields.taskId)).toEqual(['MR_10010']);
  states.MR_10010 = -1;
  claims()[0]!.answer({ taskId: 'MR_10010', rewards: [{ id: 100001, count: 1000 }] });
  await playScene(1.5);
  expect([names()[0], isOpen()]).toEqual(['满载而归', true]);
  rows()[0]!.claimClick();
  expect(claims()).toHaveLength(2);
});

test.each([
  ['slides out', (id: string) => id.startsWith('MR'), true],
  ['at the end of the list is only drawn anew', (id: string) => id === 'MR_10010' || id === 'MR_10011', false],
])('a claimed row %s', async (_, isListed, slides) => {
  const listed = Object.entries(TASK_TABLE).filter(([id]) => isListed(id));
  setTasks(structuredClone(Object.fromEntries(listed)) as Record<string, TaskConfRow>);
  states = { MR_10010: 1, MR_10011: 0 };
  await open();
  const [{ node } = expect.fail()] = rows();
  const { x } = node;
  rows()[0]!.claimClick();
  states.MR_10010 = -1;
  claims()[0]!.answer({ taskId: 'MR_10010', rewards: [{ id: 100001, count: 1000 }] });
  await playScene(0.1);
  expect(node.x > x).toBe(slides);
  await playScene(1);
  expect([node.x, names()[0] !== '小有收获']).toEqual([x, true]);
});

test('at midnight, the open page shows the new day', async () => {
  const daily = Object.keys(TASK_TABLE).filter((id) => id.startsWith('MR'));
  states = Object.fromEntries(daily.map((id) => [id, -1]));
  await open();
  states = { ...states, MR_10010: 0 };
  const bytes = encodeAnswer(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: [] });
  HandleMsgPack.getHandleMsgPack().pushMsg({ code: ClientCmd.REDPOINT_ONLINE_SYNC, bytes } as FBMessage);
  HandleMsgPack.getHandleMsgPack().fire();
  await playScene(0.25);
  expect(names()[0]).toBe('小有收获');
});

test('after a refusal the next claim goes out', async () => {
  states = { MR_10010: 1 };
  await open();
  rows()[0]!.claimClick();
  claims()[0]!.answer(null);
  await playScene(0.25);
  rows()[0]!.claimClick();
  expect([claims().length, isOpen()]).toEqual([2, false]);
});

test('a reward that comes after the window has closed is shown all the same', async () => {
  states = { MR_10010: 1 };
  await open();
  rows()[0]!.claimClick();
  PopLayerManager.closeView(newTaskLayer, null, true);
  await playScene(0.25);
  claims()[0]!.answer({ taskId: 'MR_10010', rewards: [{ id: 100001, count: 1000 }] });
  await playScene(0.25);
  expect([isOpen(), PopLayerManager.isPopLayerExists(newTaskLayer)]).toEqual([true, false]);
});

test.each([
  ['without any rows', {}],
  ['with one chest only, and rows that nobody knows', { MR_10018: 1, MR_10001: 1, CZ_10189: 1, CZ_10003: 1, QQ_1: 1 }],
])('a table %s is shown as it is', async (_, ids) => {
  const errors = vi.spyOn(console, 'error');
  errors.mockClear();
  const table = TASK_TABLE as Record<string, object>;
  setTasks(Object.fromEntries(Object.keys(ids).map((id) => [id, { ...(table[id] ?? table.MR_10001) } as TaskConfRow])));
  states = { ...ids, XX_10001: 1 };
  await open();
  layer().toggleEvent2();
  await playScene(1);
  expect(errors).not.toHaveBeenCalled();
  const shown = layer().growth.currentNode.items.filter(({ node }) => node.active);
  expect(shown).toHaveLength(NewTaskConf.growupTaskInfosUnderway.length);
});

test('the banner leads to its task: a chain shows the task that the player is at', async () => {
  states = { CZ_10001: -1, CZ_10002: 1, CZ_10039: 2 };
  await open('CZ_10002');
  const { growth } = layer();
  const [first] = growth.currentNode.items.filter(({ itemID }) => itemID === 0);
  expect([first!.taskDesc.text, first!.claimBtn.node.active]).toEqual(['累计击杀500条鱼', true]);
  const chains = Object.values(TASK_TABLE).filter(({ id, groups }) => id.startsWith('CZ') && groups);
  expect(growth.currentNode.totalCount).toBe(new Set(chains.map(({ groups }) => groups)).size);
});

test('the hint at the first chest stays when the page is drawn anew', async () => {
  PlayerData.setTriggerData('');
  const [chest] = NewTaskConf.growupTaskInfosDynamic;
  states = { [chest!.id]: 1 };
  await open('CZ_10001');
  const { growth } = layer();
  const isHinted = () => {
    let found = false;
    growth.chests.walk((node) => void (found ||= !!node.get(GuideTrigger)));
    return found;
  };
  expect(isHinted()).toBe(true);
  await growth.reload();
  await playScene(0.5);
  expect(isHinted()).toBe(true);
  states = { [chest!.id]: -1 };
  await growth.reload();
  expect(isHinted()).toBe(false);
});

test('a tab that is tapped while the window still grows leaves only one page', async () => {
  keepTask('CZ_10001');
  openTasks();
  await expect.poll(() => playScene(0.001).then(layer)).toBeTruthy();
  layer().toggleButtons[0].click();
  await playScene(0.5);
  expect([layer().daily.node.active, layer().growth.node.active]).toEqual([false, true]);
});

test('a banner that comes while a window is open waits below it', async () => {
  await open();
  await PopLayerManager.showGrowthTasksGame([NewTaskConf.data.CZ_10001]);
  const banner = PopLayerManager.isGrowthTasksGameExists()!;
  const window = PopLayerManager.getPopView(newTaskLayer)!.parent!;
  const shown = banner.parent!.children; // the last node lies above all others
  expect(shown.indexOf(banner)).toBeLessThan(shown.indexOf(window));
});

test('a banner that comes during a prize game is seen for ten seconds when that is over', async () => {
  let end = () => {};
  void turns.take(() => new Promise<void>((over) => (end = over)), true);
  await PopLayerManager.showGrowthTasksGame([NewTaskConf.data.CZ_10001]);
  const banner = stage.scene!.getBelow(GrowthTasksGame)!;
  await playScene(15);
  expect(banner.touchNode.live).toBe(false);
  end();
  await playScene(9);
  expect(banner.touchNode.live).toBe(true);
  await playScene(2);
  expect(banner.isValid).toBe(false);
});
