// Where the "go" button of a task leads.

import { ConstantVals } from '#core/base/ConstantVals';
import { TaskType } from '#core/base/tasks';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { type ViewEntry, ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { toMall } from '#core/popups/ways';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { BIG_AWARD } from '../arena/contestKinds';
import { openContest } from '../arena/openContests';
import { openDailyGiftLayer } from '../giftPacks/daily/openDailyGiftLayer';

/** The tasks of the day that ask for daily packs: one of the paid ones, and the free ones. */
const PAID_PACK = 'MR_10004';
const FREE_PACKS = 'MR_10002';

/** Leads to where a task of that kind can be done, and closes `view`. A player who sits at a table stays there. */
export function jumpToSceneOrUI(kind: number, view?: ViewEntry | null, taskId?: string) {
  if (view) PopLayerManager.closeView(view);
  switch (kind) {
    case TaskType.daysSigned:
    case TaskType.daysInRow:
      return void PopLayerManager.popView(views.SevenGiftLayer);
    case TaskType.paid:
    case TaskType.packsBought:
      return taskId === PAID_PACK ? openDailyGiftLayer() : toMall();
    case TaskType.contests:
    case TaskType.contestScore:
      return openContest(BIG_AWARD);
    case TaskType.freeGifts:
      return taskId === FREE_PACKS ? openDailyGiftLayer() : undefined;
    default:
      if (stage.sceneName === ConstantVals.HALLSCENENAME) bus.emit(ConstantVals.QUICK_START_CLICK);
  }
}
