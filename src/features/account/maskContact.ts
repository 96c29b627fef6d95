// Writes the address or phone of an account with most of it hidden: its owner recognises it, and nobody else can use it.
import { Language } from '#core/base/Language';
import { isPhoneNumber } from '#core/base/texts';
import { GameUtil } from '#core/player/GameUtil';

/** "abc****7@mail.com" */
const maskBindAddress = (address: string) => `${address.slice(0, 3)}****${address.slice(7)}`;

export const isBoundToPhone = () => isPhoneNumber(GameUtil.instance.mUserInfo.bindPhoneNum ?? '');

/** "Linked email: abc****7@mail.com"; empty if the account is bound to nothing. */
export function boundWords() {
  const { bindPhoneNum } = GameUtil.instance.mUserInfo;
  const words = isBoundToPhone() ? 'bind_boundPhone' : 'CurBindEmailNumber';
  return bindPhoneNum ? `${Language.lang(words)} ${maskBindAddress(bindPhoneNum)}` : '';
}
