// Reminds the player that the server wants to know his real name.

import { backToLogin } from '#core/line/backToLogin';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { closeOwnView } from '#core/popups/BgLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { realNameEnterGuest } from './realNameNotices';
import { TimedNotice } from './TimedNotice';

const { realAuthLayer, realAuthLayer2 } = ViewConstantVals;

export class RealNameTips1 extends TimedNotice {
  protected override get logsOut() {
    const [, , leave] = this.notice;
    return super.logsOut || !!leave;
  }

  /** Opens the form in place of this notice. Whoever had to leave after the countdown also has to if he closes the form. */
  goToRealNameAuth() {
    const namesAccount = PlayerData.checkNickOpen() && PlayerData.checkChangePassword();
    const isVisitor = !GameUtil.instance.mUserInfo.isNicknameLogin;
    const form = namesAccount && isVisitor ? realAuthLayer : realAuthLayer2;
    PopLayerManager.popView(form, this.logsOut || undefined);
    closeOwnView(this);
  }

  protected close() {
    closeOwnView(this);
    LoginManager.realNameAuthData = null;
    if (this.logsOut) backToLogin();
    else realNameEnterGuest();
  }
}
