// Waits with the player for a cut line, and gives up after half a minute.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { MyCommonpent } from '../base/MyCommonpent';
import type { Label } from '../engine/text/label';
import { backToLogin } from '../line/backToLogin';
import { LoginManger } from '../player/LoginManger';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ConnectionManger } from '../session/ConnectionManger';

const PATIENCE = 30;

export class LoginNetCutScript extends MyCommonpent {
  readonly timeOutLabel!: Label;
  private left = PATIENCE;

  override onLoad() {
    super.onLoad();
    this.timeOutLabel.text = this.left;
    this.regEvent(ConstantVals.CLOSELOGINNETCUTEVENT, this.close);
    this.schedule(this.tick, 1);
  }

  override start() {
    if (!ConnectionManger.instance.istry) this.close(); // the line came back before this was there
  }

  private close() {
    this.unschedule(this.tick);
    PopLayerManger.closeView(ViewConstantVals.reconnect);
  }

  private tick() {
    this.timeOutLabel.text = this.left--;
    if (this.left > 0) return;
    this.close();
    LoginManger.isConnectTimeOut = true;
    ConnectionManger.stopAllWatch();
    tellPlayer(Language.lang('connect_net_error'), backToLogin);
  }
}
