// Tells the player that he has played long enough for today. If it counts down, its button ends the game at once.
import { ConstantVals } from '#core/base/ConstantVals';
import { backToLogin } from '#core/line/backToLogin';
import { LoginManager } from '#core/player/LoginManager';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import { setWords, type WordButton } from '#ui';
import { TimedNotice } from './TimedNotice';

export class AntiAddictionTips1 extends TimedNotice {
  readonly sureBtn!: WordButton;

  override start() {
    super.start();
    if (this.logsOut) setWords(this.sureBtn.label, 'account_logOut');
  }

  close() {
    PopLayerManager.closeView(ViewConstantVals.AntiAddictionTips1);
    LoginManager.realNameAuthData = null;
    if (this.logsOut) backToLogin();
    else bus.emit(ConstantVals.POPQUEUE_VIEW);
  }
}
