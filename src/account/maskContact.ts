// The address or phone that an account is bound to, as its owner recognises it.
import { Language } from '../base/Language';
import { GameUtil } from '../player/GameUtil';

/** "abc****7@mail.com" */
export const maskBindAddress = (address: string) => `${address.slice(0, 3)}****${address.slice(7)}`;

/** "Currently bound mailbox: abc****7@mail.com"; nothing while there is none. */
export function boundWords() {
  const { bindPhoneNum } = GameUtil.instance.mUserInfo;
  return bindPhoneNum ? `${Language.lang('CurBindEmailNumber')} ${maskBindAddress(bindPhoneNum)}` : '';
}
