// Where the "go" button of a task leads.
import { Contest, openContest } from '../arena/openContests';
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals, type ViewEntry } from '../popups/ViewConstantVals';
import { byAsking, toMall } from '../popups/ways';
import { ClientCmd } from '../proto/ClientCmd';
import { ConnectionManger } from '../session/ConnectionManger';
import { openDailyGiftLayer } from '../shop/openShops';

/** By the kind of the task; `view` is the one that the player leaves. */
export function jumpToSceneOrUI(kind: number, view?: ViewEntry | null, taskId?: string) {
  if (view) PopLayerManger.closeView(view);
  (destinations[kind] ?? playNow)(taskId);
}

type Destination = (taskId?: string) => void;

const signIn: Destination = byAsking(ClientCmd.SEVEN_SIGN_SHOW, ViewConstantVals.SevenGiftLayer);
const dayGift: Destination = () => void openDailyGiftLayer();
const contest: Destination = () => openContest(Contest.bigAward);
const purchase: Destination = (taskId) => {
  if (taskId === 'MR_10004') dayGift();
  else toMall();
};

/** By the kind of the task. */
const destinations: Record<number, Destination> = {
  1: signIn,
  2: signIn,
  3: purchase,
  14: purchase,
  7: contest,
  8: contest,
  20: (taskId) => taskId === 'MR_10002' && dayGift(),
};

function playNow() {
  if (ConnectionManger.instance.curentSceneName === ConstantVals.HALLSCENENAME)
    bus.emit(ConstantVals.QUICK_START_CLICK);
}
