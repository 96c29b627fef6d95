// The task window, with a page for the tasks of the day and one for growth tasks.

import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Tab } from '#ui';
import type { DailyTasks } from './DailyTasks';
import type { GrowthTasks } from './GrowthTasks';
import type { TaskReport } from './taskRows';

/** What the window opens with: which tabs there are, and the progress of the tasks on the first page. */
export interface TasksToShow {
  readonly tabs: Answer<ClientCmd.WEB_TASK_LIST>['queryTask'];
  readonly report: TaskReport;
  readonly isGrowth: boolean;
  /** The id of a growth task that the list begins with. */
  readonly taskId: string;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    newTaskLayer: TasksToShow;
  }
}

export class NewTaskLayer extends BulletPause {
  /** The tabs, and all other pairs here: first the daily tasks, then the growth tasks. */
  readonly toggleButtons!: readonly [Tab, Tab];
  readonly daily!: DailyTasks;
  readonly growth!: GrowthTasks;

  override onLoad() {
    super.onLoad();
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
    other.node.active = false; // the player may have tapped the other tab before the window was there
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
}
