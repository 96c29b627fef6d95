// Sends the details of an identity card to the server, and updates the account by its answer.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { ask } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LoginType } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import { bus } from '#engine/events';
import { accountNamed } from './ownAccount';

export interface Identity {
  readonly realName: string;
  readonly idNumber: string;
  /** The name that a guest's account gets with it. */
  readonly account?: string;
  readonly newAccount?: string;
  readonly loginPass?: string;
}

/** Null if the server does not accept the card; the player has been told why. */
export async function verifyIdentity(identity: Identity) {
  const isOld = GameUtil.instance.mUserInfo.isOldRealNameView;
  const answer = isOld ? await verifyAsBefore(identity) : await ask(ClientCmd.REALNAME_PORT, identity);
  if (!answer) return undefined;
  if (!answer.flag) return void tellPlayer(answer.msg);

  clearRedMark(RedPointID.RP_SetNick);
  PlayerData.decode({ realNameCertify: true });
  LoginManager.realNameAuthData = null;
  if (isOld) LoginManager.loginType = LoginType.account;
  if (identity.newAccount) accountNamed(identity.newAccount, answer.loginToken);
  bus.emit(ConstantVals.REFRESH_HALL_INFO);
  return answer;
}

/** For older servers, whose answer does not say whether the player may play. */
async function verifyAsBefore(identity: Identity) {
  const answer = await ask(ClientCmd.USER_VERIFIED, identity);
  return answer && { ...answer, flag: true, msg: Language.lang('realname_success'), canGame: undefined };
}
