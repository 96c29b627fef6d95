// Notices for players whose real name is not known, and playing as a guest.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { bus } from '../engine/events';
import { tell } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { LoginManager } from '../player/LoginManager';
import { PlayerData } from '../player/PlayerData';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { turns } from '../popups/turns';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';

/** The hall goes on to the next pop-up that greets the player. */
const goOn = () => bus.emit(ConstantVals.POPQUEUE_VIEW);

/**
 * Turns the server's code into a notice, or lets the hall's queue of greetings go on. Codes that
 * have no case here do nothing, and then the queue is not moved on from here either.
 */
export function realNameAlert(alert: Answer<ClientCmd.REALNAME_ALERT>) {
  const { code, msg, countdown } = alert;
  const { RealNameTips1, AntiAddictionTips1, realAuthLayer, realAuthLayer2 } = ViewConstantVals;
  switch (code) {
    case 1:
      // Waits for its turn among the pop-ups, while the notices for codes 2, 3 and 4 open at once.
      turns.open(() => PopLayerManager.popView(RealNameTips1, [msg, countdown]));
      break;
    case -1:
      // No notice for this code: the player becomes a guest silently and the queue goes on.
      // `realNameEnterGuest` may then find the guest flag already set.
      GameUtil.instance.mUserInfo.isOldRealNameView = true;
      LoginManager.isGuestModel = true;
      goOn();
      break;
    case 2:
    case 4:
      // Kept even when no notice follows, so the latest alert is stored while a real-name form is
      // open.
      LoginManager.realNameAuthData = alert;
      // Whoever already has one of the two forms open is not interrupted by a notice.
      if (PopLayerManager.getPopView(realAuthLayer) || PopLayerManager.getPopView(realAuthLayer2)) break;
      PopLayerManager.popView(RealNameTips1, [msg, countdown, true]);
      break;
    case 3:
      LoginManager.realNameAuthData = alert;
      // Closing this notice clears the stored alert again. A countdown of -1 then lets the queue
      // go on; any other value leads back to the login.
      PopLayerManager.popView(AntiAddictionTips1, [msg, countdown]);
      break;
    case 100:
      goOn();
  }
}

/**
 * Makes the player a guest, tells the server, and moves the queue on after the message.
 */
export function realNameEnterGuest() {
  // Being a guest already is not enough to stop here: while `checkServerCharge` is false, the
  // server is told and the message shown again.
  if (LoginManager.isGuestModel && PlayerData.checkServerCharge()) return;
  LoginManager.isGuestModel = true;
  tell(ClientCmd.REALNAME_ENTER_GUEST);
  tellPlayer(Language.lang('guest_model'), goOn);
}
