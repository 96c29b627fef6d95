// Notices for players whose real name is not known, and playing as a guest.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { bus } from '../engine/events';
import { tell } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { LoginManger } from '../player/LoginManger';
import { PlayerData } from '../player/PlayerData';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManger } from '../popups/PopLayerManger';
import { turns } from '../popups/turns';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';

/** The hall goes on to the next pop-up that greets the player. */
const goOn = () => bus.emit(ConstantVals.POPQUENE_VIEW);

export function realNameAlert(alert: Answer<ClientCmd.REALNAME_ALERT>) {
  const { code, msg, countdown } = alert;
  const { RealNameTips1, AntiAddictionTips1, realAuthLayer, realAuthLayer2 } = ViewConstantVals;
  switch (code) {
    case 1:
      turns.open(() => PopLayerManger.popView(RealNameTips1, [msg, countdown]));
      break;
    case -1:
      GameUtil.instance.mUserInfo.isOldRealNameView = true;
      LoginManger.isGuestModel = true;
      goOn();
      break;
    case 2:
    case 4:
      LoginManger.realNameAuthData = alert;
      if (PopLayerManger.getPopView(realAuthLayer) || PopLayerManger.getPopView(realAuthLayer2)) break;
      PopLayerManger.popView(RealNameTips1, [msg, countdown, true]);
      break;
    case 3:
      LoginManger.realNameAuthData = alert;
      PopLayerManger.popView(AntiAddictionTips1, [msg, countdown]);
      break;
    case 100:
      goOn();
  }
}

export function realNameEnterGuest() {
  if (LoginManger.isGuestModel && PlayerData.checkServerCharge()) return;
  LoginManger.isGuestModel = true;
  tell(ClientCmd.REALNAME_ENTER_GUEST);
  tellPlayer(Language.lang('guest_model'), goOn);
}
