// Answers that open the tasks or a contest, in the hall as at the table, whoever has asked for them: a button, a task, or
// the banner of a finished one.

import { ConstantVals } from '../base/ConstantVals';
import { MyCommonpent } from '../base/MyCommonpent';
import { tell } from '../net/requests';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';

/** The page of a contest, by its kind. */
const CONTESTS: Record<number, (typeof views)[keyof typeof views]> = {
  1: views.ArenaAllPeopleMatchLayer,
  2: views.ArenaBigAwardMatchLayer,
};

const [DAILY, GROWTH] = [0, 1];

export class TaskAnswers extends MyCommonpent {
  private taskList?: Answer<ClientCmd.WEB_TASK_LIST>;
  /** The growth task that the task window is to begin with. */
  private jumpTaskId = '';

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.WEB_TASK_LIST, this.receiveNewTaskList);
    this.regCmd(ClientCmd.WEB_TASK_STATUS, this.receiveNewTaskStatus);
    this.regCmd(ClientCmd.GAME_MATCH_INFO_LIST, (contests) => PopLayerManger.popView(views.ArenaLayer, contests));
    this.regCmd(ClientCmd.QUERY_MATCH_INFO, (contest) => {
      const page = CONTESTS[contest.matchType];
      if (page) PopLayerManger.popView(page, contest);
    });
    this.regEvent(ConstantVals.PUSH_TASK_SET_TASKID, (id: string) => {
      this.jumpTaskId = id;
    });
  }

  private receiveNewTaskList(list: Answer<ClientCmd.WEB_TASK_LIST>) {
    this.taskList = list;
    const module = list.queryTask[this.jumpTaskId ? GROWTH : DAILY];
    if (module) tell(ClientCmd.WEB_TASK_STATUS, { moduleId: module.moduleId });
  }

  private receiveNewTaskStatus(status: Answer<ClientCmd.WEB_TASK_STATUS>) {
    const { taskList, jumpTaskId } = this;
    this.jumpTaskId = '';
    if (!taskList?.queryTask.length) return;
    const jump = jumpTaskId ? [true, jumpTaskId] : [];
    PopLayerManger.popView(views.newTaskLayer, [taskList, status, ...jump]);
  }
}
