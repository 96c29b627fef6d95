// Opens the notices about real names, and lets a player without a verified name go on as a guest.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RealNameNotice } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';

/** A window whose end logs the player out says so before he closes it himself. */
export const askToLeave = (leave: () => void) =>
  askPlayer(Language.lang('account_leaveNow'), ['account_logOut', leave]);

/** Lets the hall show the next of the pop-ups that greet the player. */
const goOn = () => bus.emit(ConstantVals.POPQUEUE_VIEW);

export function realNameAlert(alert: Answer<ClientCmd.REALNAME_ALERT>) {
  const { code, msg, countdown } = alert;
  const { RealNameTips1, AntiAddictionTips1, realAuthLayer, realAuthLayer2 } = ViewConstantVals;
  switch (code) {
    case RealNameNotice.remind:
      turns.open(() => PopLayerManager.popView(RealNameTips1, [msg, countdown]));
      break;
    case RealNameNotice.guest:
      GameUtil.instance.mUserInfo.isOldRealNameView = true;
      LoginManager.isGuestModel = true;
      goOn();
      break;
    case RealNameNotice.ask:
    case RealNameNotice.askAgain:
      LoginManager.realNameAuthData = alert;
      if (PopLayerManager.getPopView(realAuthLayer) || PopLayerManager.getPopView(realAuthLayer2)) break;
      PopLayerManager.popView(RealNameTips1, [msg, countdown, true]);
      break;
    case RealNameNotice.night:
      LoginManager.realNameAuthData = alert;
      PopLayerManager.popView(AntiAddictionTips1, [msg, countdown]);
      break;
    case RealNameNotice.goOn:
      goOn();
  }
}

export function realNameEnterGuest() {
  if (LoginManager.isGuestModel && PlayerData.checkServerCharge()) return;
  LoginManager.isGuestModel = true;
  tell(ClientCmd.REALNAME_ENTER_GUEST);
  tellPlayer(Language.lang('guest_model'), goOn);
}
