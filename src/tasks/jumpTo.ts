// Where the "go" button of a task leads.
import { Contest, openContest } from '../arena/openContests';
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { isMade, PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals, type ViewEntry } from '../popups/ViewConstantVals';
import { byAsking, toMall } from '../popups/ways';
import { ClientCmd } from '../proto/ClientCmd';
import { ConnectionManger } from '../session/ConnectionManger';
import { openDailyGiftLayer } from '../shop/openShops';

/** By the kind of the task; `view` is the one that the player leaves. */
export function jumpToSceneOrUI(kind: number, view?: ViewEntry | null) {
  if (view) PopLayerManger.closeView(view);
  (destinations[kind] ?? playNow)();
}

type Destination = () => void;

const signIn: Destination = byAsking(ClientCmd.SEVEN_SIGN_SHOW, ViewConstantVals.SevenGiftLayer);
const dayGift: Destination = () => void openDailyGiftLayer();
const contest: Destination = () => openContest(Contest.bigAward);

/** By the kind of the task. All others are done at a table. */
const destinations: Record<number, Destination> = {
  1: signIn,
  2: signIn,
  3: () => toMall(),
  7: contest,
  8: contest,
  14: dayGift,
  20: dayGift,
};

/** Views that have to be there for that. */
const VIEWS: Partial<Record<number, ViewEntry>> = {
  1: ViewConstantVals.SevenGiftLayer,
  2: ViewConstantVals.SevenGiftLayer,
  7: ViewConstantVals.ArenaBigAwardMatchLayer,
  8: ViewConstantVals.ArenaBigAwardMatchLayer,
  14: ViewConstantVals.DailyGiftLayer,
  20: ViewConstantVals.DailyGiftLayer,
};

/** Whether there is a way to where such a task can be done: no button leads nowhere. */
export function canJump(kind: number) {
  const view = VIEWS[kind];
  return !view || isMade(view);
}

/** Whoever sits at a table already is where he has to be. */
function playNow() {
  if (ConnectionManger.instance.curentSceneName === ConstantVals.HALLSCENENAME)
    bus.emit(ConstantVals.QUICK_START_CLICK);
}
