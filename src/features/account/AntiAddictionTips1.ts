// Tells the player that he has played long enough for today. If it counts down, closing it ends the game at once.
import { ConstantVals } from '#core/base/ConstantVals';
import { backToLogin } from '#core/line/backToLogin';
import { LoginManager } from '#core/player/LoginManager';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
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
