// Answers that open a view in the hall, whoever has asked for them: a button, a task, or the greeting after the login.
import { GlobalConfig } from '../config/GlobalConfig';
import { PopLayerManger } from '../manager/PopLayerManger';
import { HttpUtil } from '../net/HttpUtil';
import { tell } from '../net/requests';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { ConstantVals } from '../util/ConstantVals';
import { MyCommonpent } from '../util/MyCommonpent';
import { ViewConstantVals as views } from '../util/ViewConstantVals';

/** The page of a contest, by its kind. */
const CONTESTS: Record<number, (typeof views)[keyof typeof views]> = {
  1: views.ArenaAllPeopleMatchLayer,
  2: views.ArenaBigAwardMatchLayer,
};

const [DAILY, GROWTH] = [0, 1];

export class HallAnswers extends MyCommonpent {
  private taskList?: Answer<ClientCmd.WEB_TASK_LIST>;
  /** The growth task that the task window is to begin with. */
  private jumpTaskId = '';

  override onLoad() {
    super.onLoad();
    const pop = PopLayerManger;
    this.regCmd(ClientCmd.SEVEN_SIGN_SHOW, (sign) => pop.popView(views.SevenGiftLayer, sign));
    this.regCmd(ClientCmd.USER_EMAIL_INFO, (mails) => pop.popView(views.MailLayer, mails));
    this.regCmd(ClientCmd.OLD_PLAYER_RETURN, (gifts) => pop.popView(views.ComebackGiftLayer, gifts));
    this.regCmd(ClientCmd.CHARGE_DAYGIFT_INFO_REQ, (data) => pop.popView(views.DailyGiftLayer, { data }));
    this.regCmd(ClientCmd.ACTIVITY_LIST, this.showBoard);
    this.regCmd(ClientCmd.WEB_TASK_LIST, this.askForTasks);
    this.regCmd(ClientCmd.WEB_TASK_STATUS, this.showTasks);
    this.regCmd(ClientCmd.GAME_MATCH_INFO_LIST, (contests) => pop.popView(views.ArenaLayer, contests));
    this.regCmd(ClientCmd.QUERY_MATCH_INFO, (contest) => {
      const page = CONTESTS[contest.matchType];
      if (page) pop.popView(page, contest);
    });
    this.regEvent(ConstantVals.PUSH_TASK_SET_TASKID, (id: string) => {
      this.jumpTaskId = id;
    });
  }

  /** Activities and announcements share a board. */
  private showBoard(serverData: Answer<ClientCmd.ACTIVITY_LIST>) {
    HttpUtil.http('loadSysAnnouncement', { channel: GlobalConfig.channelId }, (configData: unknown) => {
      if (this.isValid) PopLayerManger.popView(views.PublicAnnouncement, { serverData, configData });
    });
  }

  private askForTasks(list: Answer<ClientCmd.WEB_TASK_LIST>) {
    this.taskList = list;
    const module = list.queryTask[this.jumpTaskId ? GROWTH : DAILY];
    if (module) tell(ClientCmd.WEB_TASK_STATUS, { moduleId: module.moduleId });
  }

  private showTasks(status: Answer<ClientCmd.WEB_TASK_STATUS>) {
    const { taskList, jumpTaskId } = this;
    this.jumpTaskId = '';
    if (!taskList?.queryTask.length) return;
    const jump = jumpTaskId ? [true, jumpTaskId] : [];
    PopLayerManger.popView(views.newTaskLayer, [taskList, status, ...jump]);
  }
}
