// The notice that the connection is lost and being restored. After a while it gives up.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { backToLogin } from '#core/line/backToLogin';
import { LoginManager } from '#core/player/LoginManager';
import { tellPlayer } from '#core/popups/messageBox';
import { ConnectionManager } from '#core/session/ConnectionManager';
import type { Label } from '#engine/text/label';

/** Seconds until it gives up. */
const LINE_COMES_BACK_WITHIN = 30;

export class LoginNetCutScript extends MyComponent {
  readonly timeOutLabel!: Label;
  private left = LINE_COMES_BACK_WITHIN;

  override onLoad() {
    super.onLoad();
    this.timeOutLabel.text = this.left;
    this.regEvent(ConstantVals.CLOSELOGINNETCUTEVENT, this.close);
    this.schedule(this.tick, 1);
  }

  override start() {
    if (!ConnectionManager.instance.isTrying) this.close(); // the connection was restored before the notice had loaded
  }

  private close() {
    this.unschedule(this.tick);
    this.closeBtnClick();
  }

  private tick() {
    this.timeOutLabel.text = this.left--;
    if (this.left > 0) return;
    this.close();
    LoginManager.isConnectTimeOut = true;
    ConnectionManager.stopAllWatch();
    tellPlayer(Language.lang('connect_net_error'), backToLogin);
  }
}
