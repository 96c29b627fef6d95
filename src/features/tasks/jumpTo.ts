// Where the "go" button of a task leads.

import { ConstantVals } from '#core/base/ConstantVals';
import { TaskType } from '#core/base/tasks';
import { livesIn } from '#core/fish/fishOfRooms';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { byAsking, toMall } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { chooseServer } from '#core/rooms/quickStart';
import { bus } from '#engine/events';
import { BIG_AWARD } from '../arena/contestKinds';
import { openContest } from '../arena/openContests';
import { openDailyGiftLayer } from '../giftPacks/daily/openDailyGiftLayer';
import type { TaskConfRow } from './NewTaskConf';

type Task = Pick<TaskConfRow, 'tasktype' | 'target'>;

/** Leads to where a task can be done, and closes `view`. A player who sits at a table is never taken to another one. */
export function jumpToSceneOrUI(task: Task, view?: ViewEntry | null) {
  if (view) PopLayerManager.closeView(view);
  const window = windows[task.tasktype];
  if (window) window();
  else if (!room.checkInGame()) toTable(task);
}

const signIn = byAsking(ClientCmd.SEVEN_SIGN_SHOW, views.SevenGiftLayer);
const contest = () => openContest(BIG_AWARD);

/** The windows for some kinds of tasks. All other tasks are done at a table. */
const windows: Readonly<Record<number, () => unknown>> = {
  [TaskType.daysSigned]: signIn,
  [TaskType.daysInRow]: signIn,
  [TaskType.paid]: () => toMall(),
  [TaskType.contests]: contest,
  [TaskType.contestScore]: contest,
  [TaskType.packsBought]: openDailyGiftLayer,
  [TaskType.freeGifts]: openDailyGiftLayer,
};

/** The value of `target` when any fish counts. */
const ANY = '0';

function toTable(task: Task) {
  if (task.tasktype === TaskType.fishCaught) void hunt(task);
  else bus.emit(ConstantVals.QUICK_START_CLICK);
}

/** Takes the player to the highest room where such a fish lives. If he may enter none of these rooms, he is told why. */
async function hunt({ target = ANY }: Task) {
  const fits = (roomType: number) =>
    target === ANY || target.split(',').some((type) => livesIn(Number(type), roomType));
  const server = await chooseServer(fits);
  const rooms = room.roomInfoResp?.serverRoomInfoItems ?? [];
  const found = rooms.find(({ servierId }) => servierId === server) ?? rooms.find(({ roomType }) => fits(roomType));
  if (found) bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, found.roomType);
}
