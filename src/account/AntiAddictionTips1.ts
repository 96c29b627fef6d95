// Tells that it is time to stop. While it counts, closing it ends the game at once.
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { backToLogin } from '../line/backToLogin';
import { LoginManger } from '../player/LoginManger';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { TimedNotice } from './TimedNotice';

export class AntiAddictionTips1 extends TimedNotice {
  closeAntiAddictionTipsLayer() {
    PopLayerManger.closeView(ViewConstantVals.AntiAddictionTips1);
    LoginManger.realNameAuthData = null;
    if (this.countdown === -1) bus.emit(ConstantVals.POPQUENE_VIEW);
    else backToLogin();
  }

  protected close() {
    this.closeAntiAddictionTipsLayer();
  }
}
