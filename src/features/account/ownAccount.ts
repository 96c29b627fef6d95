// Requests that change the player's own account, and what they lead to: screens, saved logins and rewards. They run on when
// their window has closed, or this device would not know how to log in any more.

import { ConstantVals } from '#core/base/ConstantVals';
import { MINUTE } from '#core/base/days';
import { Language } from '#core/base/Language';
import { backToLogin } from '#core/line/backToLogin';
import { ask } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { amountsOf, type CongratulationsData } from '#core/popups/rewards';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LoginType } from '#core/proto/enums';
import { changeLogins, type LoginHistoryEntry } from '#core/session/history';
import { bus } from '#engine/events';

const isOwn = ({ userId }: LoginHistoryEntry) => userId === String(PlayerData.userId);

/** The account has got a name and a password. The server sends a token, with which this device logs in from now on. */
export function accountNamed(nickName: string, loginToken: string) {
  Object.assign(GameUtil.instance.mUserInfo, { nickName, isNicknameLogin: true, hasPassword: true });
  changeLogins(isOwn, { nickName, account: nickName, loginType: String(LoginType.account), loginToken });
  bus.emit(ConstantVals.REFRESH_HALL_INFO);
}

export async function nameAccount(nickName: string, passWord: string) {
  const answer = await ask(ClientCmd.SITE_NICKNAME_PWD, { nickName, passWord });
  if (!answer?.result) {
    proofEnded(answer);
    return false;
  }
  accountNamed(nickName, answer.loginToken);
  tellSuccess('setNickNameSuccess', answer.reward, () => {});
  return true;
}

/**
 * Sets a new password. The server accepts it only with proof that this is the owner: a code, unless he has entered one just
 * before.
 */
export async function changePassword(password: string, proof: { phoneNumber?: string; code?: string } = {}) {
  const done = () => {
    changeLogins(isOwn, { loginToken: undefined }); // the new password is shown once
    tellPlayer(Language.lang('ChangePassword_success'), backToLogin);
  };
  const answer = await ask(ClientCmd.CHECK_REVISE_PWD, { password, ...proof }, { done });
  if (!answer) proofEnded(answer);
}

/** How long the server takes who has entered a code for the owner. */
const PROOF_HOLDS = 15 * MINUTE;
let provedAt = 0;

/** The server has accepted a code that was sent to the account's address. */
export function ownerProved() {
  provedAt = PlayerData.getServerTime();
  GameUtil.instance.mUserInfo.checkPhone = true;
}

/**
 * After a refusal, the forms ask for another code if the server may no longer accept the last one. A silence says nothing of it, nor
 * does a name that is taken.
 */
export function proofEnded(answer: object | null | undefined) {
  const holds = PlayerData.getServerTime() < provedAt + PROOF_HOLDS;
  if (answer !== undefined && !holds) GameUtil.instance.mUserInfo.checkPhone = false;
}

interface Reward {
  readonly rewards: readonly { id: number; count: number }[];
}

/**
 * Tells the player that the change has worked, then shows the reward, if there is one. The balances count it only after that.
 */
export function tellSuccess(words: string, reward: Reward | undefined, then: () => void) {
  if (!reward) return void tellPlayer(Language.lang(words), then);
  const data: CongratulationsData = [reward.rewards.map(({ id, count }) => [id, count] as const), then];
  bus.emit(ConstantVals.RESERVE_ITEM_ADD, amountsOf(data));
  tellPlayer(Language.lang(words), () => PopLayerManager.popView(ViewConstantVals.CongratulationsLayer, data));
}
