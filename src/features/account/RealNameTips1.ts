// Reminds the player that the server wants to know his real name.

import { backToLogin } from '#core/line/backToLogin';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { realNameEnterGuest } from './realNameNotices';
import { TimedNotice } from './TimedNotice';

const { RealNameTips1: view, realAuthLayer, realAuthLayer2 } = ViewConstantVals;

export class RealNameTips1 extends TimedNotice {
  /** Whether the player is logged out if he does not verify his name now. */
  private get loginOut() {
    const [, , leave] = this.notice;
    return this.countdown !== -1 || !!leave;
  }

  /** Opens the form in place of this notice. Whoever had to leave after the countdown also has to if he closes the form. */
  goToRealNameAuth() {
    const namesAccount = PlayerData.checkNickOpen() && PlayerData.checkChangePassword();
    const isVisitor = !GameUtil.instance.mUserInfo.isNicknameLogin;
    PopLayerManager.popView(namesAccount && isVisitor ? realAuthLayer : realAuthLayer2, this.loginOut || undefined);
    PopLayerManager.closeView(view);
  }

  closeRealNameTips1Layer() {
    PopLayerManager.closeView(view);
    LoginManager.realNameAuthData = null;
    if (this.loginOut) backToLogin();
    else realNameEnterGuest();
  }

  protected close() {
    this.closeRealNameTips1Layer();
  }
}
