// Tells that it is time to stop. While it counts, closing it ends the game at once.
import { ConstantVals } from '../base/ConstantVals';
import { bus } from '../engine/events';
import { backToLogin } from '../line/backToLogin';
import { LoginManager } from '../player/LoginManager';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { TimedNotice } from './TimedNotice';

export class AntiAddictionTips1 extends TimedNotice {
  closeAntiAddictionTipsLayer() {
    PopLayerManager.closeView(ViewConstantVals.AntiAddictionTips1);
    LoginManager.realNameAuthData = null;
    if (this.countdown === -1) bus.emit(ConstantVals.POPQUEUE_VIEW);
    else backToLogin();
  }

  protected close() {
    this.closeAntiAddictionTipsLayer();
  }
}
