// The button of every task leads to where the task can be done.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { TaskType } from '#core/base/tasks';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import type { ViewEntry } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { jumpToSceneOrUI } from '#features/tasks/jumpTo';
import type { TaskRow } from '#server/tables/taskRow';
import { TASKS } from '#server/tables/tasks';
import { openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { openScene, playScene } from './helpers/scene';

/** Where the last button has led: the name of a view, or "table". */
let led: string[] = [];

beforeAll(async () => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  HttpUtil.init();
  senders.web = senders.login = senders.game = (_cmd, _fields, answered) => void answered?.({} as never);
  const { world } = openWorld();
  platform.fetch = async (address) => {
    const { pathname, searchParams } = new URL(address);
    const page = world.pages[pathname.slice(1)]!(searchParams, world, undefined, 'zh');
    return new Response(JSON.stringify(page));
  };
  bus.on(ConstantVals.QUICK_START_CLICK, () => void led.push('table'));
});

beforeEach(async () => {
  await openScene('Hall');
  vi.spyOn(PopLayerManager, 'popView').mockImplementation((view: ViewEntry) => {
    led.push(isMade(view) ? view.name : `${view.name}, which nobody has made`);
    return undefined;
  });
});

/** Taps the button of a task, and returns where it has led. */
async function go(task: TaskRow) {
  led = [];
  jumpToSceneOrUI(task.tasktype, null, task.id);
  await playScene();
  await playScene();
  return led;
}

/** Daily tasks and those of returning players have a button, but their chests don't. */
const hasButton = ({ id, tasktype }: TaskRow) => /^(MR|HG)/.test(id) && tasktype !== TaskType.dayChest;

const VIEWS: Partial<Record<TaskType, string>> = {
  [TaskType.daysSigned]: 'SevenGiftLayer',
  [TaskType.daysInRow]: 'SevenGiftLayer',
  [TaskType.paid]: 'firstChargeLayer',
  [TaskType.packsBought]: 'firstChargeLayer',
  [TaskType.freeGifts]: 'DailyGiftLayer',
  [TaskType.contests]: 'ArenaBigAwardMatchLayer',
  [TaskType.contestScore]: 'ArenaBigAwardMatchLayer',
};

const viewOf = ({ id, tasktype }: TaskRow) => (id === 'MR_10004' ? 'DailyGiftLayer' : VIEWS[tasktype]);

test('in the hall, the button leads to the window of the task, or to a table', async () => {
  for (const task of TASKS.filter(hasButton)) expect(await go(task), task.describes).toEqual([viewOf(task) ?? 'table']);
});

test('at a table, it never takes the player to another one', async () => {
  await openScene('Game');
  for (const task of TASKS.filter(hasButton)) {
    const view = viewOf(task);
    expect(await go(task), task.describes).toEqual(view ? [view] : []);
  }
});
