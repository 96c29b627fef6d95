// Tells the player that he has played long enough for today. If it counts down, its button ends the game at once.
import { ConstantVals } from '#core/base/ConstantVals';
import { backToLogin } from '#core/line/backToLogin';
import { LoginManager } from '#core/player/LoginManager';
import { closeOwnView } from '#core/popups/BgLayer';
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
    closeOwnView(this);
    LoginManager.realNameAuthData = null;
    if (this.logsOut) backToLogin();
    else bus.emit(ConstantVals.POPQUEUE_VIEW);
  }
}
