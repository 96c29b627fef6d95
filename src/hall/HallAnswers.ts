// Answers that open a view in the hall, whoever has asked for them: a button, a task, or the greeting after the login.

import { GlobalConfig } from '../base/GlobalConfig';
import { HttpUtil } from '../net/HttpUtil';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { TaskAnswers } from '../tasks/TaskAnswers';

export class HallAnswers extends TaskAnswers {
  override onLoad() {
    super.onLoad();
    const pop = PopLayerManger;
    this.regCmd(ClientCmd.SEVEN_SIGN_SHOW, (sign) => pop.popView(views.SevenGiftLayer, sign));
    this.regCmd(ClientCmd.USER_EMAIL_INFO, (mails) => pop.popView(views.MailLayer, mails));
    this.regCmd(ClientCmd.OLD_PLAYER_RETURN, (gifts) => pop.popView(views.ComebackGiftLayer, gifts));
    this.regCmd(ClientCmd.CHARGE_DAYGIFT_INFO_REQ, (data) => pop.popView(views.DailyGiftLayer, { data }));
    this.regCmd(ClientCmd.ACTIVITY_LIST, this.showBoard);
  }

  /** Activities and announcements share a board. */
  private showBoard(serverData: Answer<ClientCmd.ACTIVITY_LIST>) {
    HttpUtil.http('loadSysAnnouncement', { channel: GlobalConfig.channelId }, (configData: unknown) => {
      if (this.isValid) PopLayerManger.popView(views.PublicAnnouncement, { serverData, configData });
    });
  }
}
