// Waits with the player for a cut line, and gives up after half a minute.
import { tell } from '../commonpopview/tips';
import { Language } from '../config/Language';
import type { Label } from '../engine/text/label';
import { ConnectionManger } from '../manager/ConnectionManger';
import { LoginManger } from '../manager/LoginManger';
import { backToLogin } from '../manager/login/backToLogin';
import { PopLayerManger } from '../manager/PopLayerManger';
import { ConstantVals } from '../util/ConstantVals';
import { MyCommonpent } from '../util/MyCommonpent';
import { ViewConstantVals } from '../util/ViewConstantVals';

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
    tell(Language.lang('connect_net_error'), backToLogin);
  }
}
