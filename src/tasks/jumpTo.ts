// Where the "go" button of a task leads.
import { Contest, openContest } from '../arena/openContests';
import { ConstantVals } from '../base/ConstantVals';
import { forgeState, toForge } from '../cannons/forge/forgeState';
import { bus } from '../engine/events';
import { zIndexes } from '../fish/fishOfRooms';
import { LoginManager } from '../player/LoginManager';
import { PopLayerManager } from '../popups/PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from '../popups/ViewConstantVals';
import { byAsking, toMall } from '../popups/ways';
import { ClientCmd } from '../proto/ClientCmd';
import { chooseServer } from '../rooms/quickStart';
import { openDailyGiftLayer } from '../shop/openShops';
import type { TaskConfRow } from './NewTaskConf';
import { openTasks } from './openTasks';

type Task = Pick<TaskConfRow, 'tasktype' | 'target'>;

/** `view` is the one that the player leaves. */
export function jumpToSceneOrUI(task: Task, view?: ViewEntry | null) {
  if (view) PopLayerManager.closeView(view);
  (destinations[task.tasktype] ?? playNow)(task);
}

type Destination = (task: Task) => void;

/** In place of a target: any will do. */
const ANY = '0';

const signIn: Destination = byAsking(ClientCmd.SEVEN_SIGN_SHOW, views.SevenGiftLayer);
const dayGift: Destination = () => void openDailyGiftLayer();
const contest: Destination = () => openContest(Contest.bigAward);

/** By the kind of the task. All others are done at a table. */
const destinations: Readonly<Record<number, Destination>> = {
  1: signIn,
  2: signIn,
  3: () => toMall(),
  5: (task) => void hunt(task),
  7: contest,
  8: contest,
  12: () => void toNextCannon(),
  13: (task) => (task.target === ANY ? void toOtherTasks() : playNow()),
  14: dayGift,
  20: dayGift,
};

/** Whoever sits at a table already is where he has to be. */
function playNow() {
  if (!LoginManager.checkInGame()) bus.emit(ConstantVals.QUICK_START_CLICK);
}

/** To a table of the best room where such a fish lives; when all of them are closed to him, the player reads why. */
async function hunt({ target = ANY }: Task) {
  const livesIn = (room: number) => target === ANY || target.split(',').some((type) => zIndexes[room]?.[Number(type)]);
  if (LoginManager.checkInGame() && livesIn(LoginManager.gameTypeId)) return;
  const server = await chooseServer(livesIn);
  const rooms = LoginManager.roomInfoResp?.serverRoomInfoItems ?? [];
  const room = rooms.find(({ servierId }) => servierId === server) ?? rooms.find(({ roomType }) => livesIn(roomType));
  if (room) bus.emit(ConstantVals.JUMP_ROOM_IN_ROOM, room.roomType);
}

/** The greater ones are forged in the hall, all others are unlocked at a table. */
async function toNextCannon() {
  const { isOpen } = await forgeState();
  if (isOpen && !LoginManager.checkInGame()) toForge(views.BuildLayer)();
  else playNow();
}

async function toOtherTasks() {
  await PopLayerManager.gone(views.newTaskLayer);
  openTasks();
}
