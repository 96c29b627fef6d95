// The button of every task leads to where the task can be done.

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConstantVals } from '#core/base/ConstantVals';
import { TaskType } from '#core/base/tasks';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { senders } from '#core/net/requests';
import { receiveData } from '#core/player/incoming';
import { room } from '#core/player/room';
import { isMade, PopLayerManager } from '#core/popups/PopLayerManager';
import type { ViewEntry } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { jumpToSceneOrUI } from '#features/tasks/jumpTo';
import { PLANS } from '#server/sea/plan';
import type { TaskRow } from '#server/tables/taskRow';
import { TASKS } from '#server/tables/tasks';
import { openWorld } from './helpers/gameServer';
import { holdOutside } from './helpers/outside';
import { after, openScene } from './helpers/scene';

/** Where the last button has led: the name of a view, the number of a room, or "table" for any room. */
let led: (string | number)[] = [];

beforeAll(async () => {
  holdOutside();
  HandleMsgPack.getHandleMsgPack().init(receiveData);
  HttpUtil.init();
  senders.web = senders.login = senders.game = (_cmd, _fields, answered) => void answered?.({} as never);
  const rooms = [1, 2, 3, 4];
  room.roomListResp = { loginServerGameTypeItems: rooms.map((typeid) => ({ typeid })) } as never;
  const serverRoomInfoItems = rooms.map((roomType) => ({ roomType, servierId: roomType * 100 }));
  room.roomInfoResp = { serverRoomInfoItems } as never;
  const { world } = openWorld();
  platform.fetch = async (address) => {
    const { pathname, searchParams } = new URL(address);
    const page = world.pages[pathname.slice(1)]!(searchParams, world, undefined, 'zh');
    return new Response(JSON.stringify(page));
  };
  bus.on(ConstantVals.QUICK_START_CLICK, () => void led.push('table'));
  bus.on(ConstantVals.JUMP_ROOM_IN_ROOM, (roomType) => void led.push(roomType));
});

beforeEach(async () => {
  await openScene();
  vi.spyOn(PopLayerManager, 'popView').mockImplementation((view: ViewEntry) => {
    led.push(isMade(view) ? view.name : `${view.name}, which nobody has made`);
    return undefined;
  });
});

/** Taps the button of a task, and returns where it has led. */
async function go(task: TaskRow) {
  led = [];
  jumpToSceneOrUI(task);
  await after();
  await after();
  return led;
}

/** Daily tasks and those of returning players have a button, but their chests don't. */
const hasButton = ({ id, tasktype }: TaskRow) => /^(MR|HG)/.test(id) && tasktype !== TaskType.dayChest;

const VIEWS: Partial<Record<TaskType, string>> = {
  [TaskType.daysSigned]: 'SevenGiftLayer',
  [TaskType.daysInRow]: 'SevenGiftLayer',
  [TaskType.paid]: 'firstChargeLayer',
  [TaskType.packsBought]: 'DailyGiftLayer',
  [TaskType.freeGifts]: 'DailyGiftLayer',
  [TaskType.contests]: 'ArenaBigAwardMatchLayer',
  [TaskType.contestScore]: 'ArenaBigAwardMatchLayer',
};

const livesIn = (roomType: number, targets: readonly string[]) => {
  const { company, bosses } = PLANS[roomType]!;
  const types = [...company.flatMap(({ comers }) => comers.map(({ type }) => type)), ...bosses];
  return types.some((type) => targets.includes(String(type)));
};

test('in the hall, the button leads to the window of the task, or to a table where it can be done', async () => {
  const astray: unknown[] = [];
  for (const task of TASKS.filter(hasButton)) {
    const [place, ...more] = await go(task);
    const { tasktype, target } = task;
    const isRight =
      tasktype === TaskType.fishCaught
        ? typeof place === 'number' && (target === '0' || livesIn(place, target.split(',')))
        : place === (VIEWS[tasktype] ?? 'table');
    if (!isRight || more.length) astray.push([task.id, task.describes, led]);
  }
  expect(astray).toEqual([]);
});

test('at a table, it never takes the player to another one', async () => {
  vi.spyOn(room, 'checkInGame').mockReturnValue(true);
  for (const task of TASKS.filter(hasButton)) {
    const view = VIEWS[task.tasktype];
    expect(await go(task), task.describes).toEqual(view ? [view] : []);
  }
});
