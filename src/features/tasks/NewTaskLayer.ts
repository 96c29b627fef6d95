// The task window: the tasks of the day, and those of growing up, each on a page of its own.

import { PlayerData } from '../../core/player/PlayerData';
import { PauseFire } from '../../core/popups/PauseFire';
import { dataOf } from '../../core/popups/PopDataLayer';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import type { ToggleGroup } from '../../engine/button';
import type { Tab } from '../../ui';
import type { DailyTasks } from './DailyTasks';
import type { GrowthTasks } from './GrowthTasks';
import type { TaskReport } from './taskRows';

/** What the window opens with: its tabs, and the progress of the page that comes first. */
export interface TasksToShow {
  readonly tabs: Answer<ClientCmd.WEB_TASK_LIST>['queryTask'];
  readonly report: TaskReport;
  readonly isGrowth: boolean;
  /** A growth task that the list begins with. */
  readonly taskId: string;
}

declare module '../../core/popups/ViewConstantVals' {
  interface ViewData {
    newTaskLayer: TasksToShow;
  }
}

export class NewTaskLayer extends PauseFire {
  /** Daily and growth, as everywhere here. */
  readonly toggleButtons!: readonly [Tab, Tab];
  readonly tabGroup!: ToggleGroup;
  readonly daily!: DailyTasks;
  readonly growth!: GrowthTasks;

  override onLoad() {
    super.onLoad();
    this.stopFire();
    const { tabs } = dataOf<TasksToShow>(this);
    this.daily.mId = tabs[0]?.moduleId ?? '';
    this.growth.mId = tabs[1]?.moduleId ?? '';
    const [daily, growth] = this.toggleButtons;
    daily.node.active = PlayerData.checkTaskDailyOpen();
    growth.node.active = PlayerData.checkTaskGroupOpen();
  }

  startFinish() {
    const { report, isGrowth, taskId } = dataOf<TasksToShow>(this);
    this.toggleButtons[isGrowth ? 1 : 0].isChecked = true;
    this.growth.jumpTaskId = taskId;
    const [page, other] = isGrowth ? [this.growth, this.daily] : [this.daily, this.growth];
    other.node.active = false; // a quick tap may have opened it while the window was still coming
    page.show(report);
  }

  toggleEvent1() {
    this.growth.node.active = false;
    this.daily.show();
  }

  toggleEvent2() {
    this.daily.node.active = false;
    this.growth.show();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.newTaskLayer);
  }
}
