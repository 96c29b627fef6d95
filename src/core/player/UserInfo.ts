// Who is logged in: the account's identity and what it has secured, as the login and profile answers tell it.

import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { StorageKeys } from '../base/StorageKeys';
import type { ClientCmd } from '../proto/ClientCmd';
import { LoginType } from '../proto/enums';
import type { Answer } from '../proto/messages';
import { account } from './account';

declare module '#engine/events' {
  interface Payloads {
    REFRESH_HALL_INFO: [];
    REFRESH_HEAD_ICON: [];
    SEVEN_GIFT: [];
  }
}

type Profile = Answer<ClientCmd.USER_PROFILE_DISPLAY>;
type Flags = NonNullable<Profile['redPointResp']>;

export class UserInfo {
  nickName = '';
  /** The safety centre is open to the player. */
  checkPhone = false;
  /** There is a password for the warehouse. */
  IsTwoPassword = false;
  /** The gift of seven days waits. Spare: nothing reads it at present. */
  IsSevenDaysPack = false;
  /** A gift for those who follow the makers of the game waits. */
  IsWeChatPublic = false;
  /** The warehouse password that was typed in since the login; it is never stored. */
  userSecPwdString: string | null = null;
  /** The account has a name that its owner has chosen. */
  isNicknameLogin = false;
  /** It has a password, too: names can be given without one. */
  hasPassword = false;
  /** The server wants the old way to prove a real name; then it also decides alone who may pay. */
  isOldRealNameView = false;
  /** The e-mail address or phone number that belongs to the account. */
  bindPhoneNum: string | null = null;
  bindMachine = false;
  /** "0" is no picture, too. */
  faceIconUrl: string | null = null;

  get userId() {
    return account.userId;
  }
  /** Spare, like the next two: `PlayerData` is asked for them at present. */
  get vipLevel() {
    return account.data.vipLevel ?? 0;
  }
  get realNameCertify() {
    return account.data.realNameCertify ?? false;
  }
  get LimitMoneyOfDay() {
    return account.data.LimitMoneyOfDay ?? 0;
  }

  /** For every login, also of the same account. */
  forgetSecrets() {
    this.userSecPwdString = null;
    this.isOldRealNameView = false;
  }

  /** Takes a profile answer. */
  resetUserInfo(profile: Profile) {
    this.nickName = profile.nickName;
    this.bindMachine = profile.bindMachine;
    this.checkPhone = false;
    this.IsTwoPassword = false;
    this.isNicknameLogin = profile.isNickName;
    this.hasPassword = profile.loginType === LoginType.account;
    this.bindPhoneNum = profile.email || null;
    this.faceIconUrl = profile.faceIcon || null;
    if (this.faceIconUrl !== '0') bus.emit(ConstantVals.REFRESH_HEAD_ICON);
    if (profile.redPointResp) this.setUserStatusInfo(profile.redPointResp);
    bus.emit(ConstantVals.REFRESH_HALL_INFO);
  }

  /** Applies what waits for the player today. */
  setUserStatusInfo({ redpoints }: Flags) {
    for (const { type, red } of redpoints) {
      switch (type) {
        case 'RD_IsSign':
          for (const key of TODAY) platform.storage.setItem(key, '0');
          break;
        case 'RD_IsSevenDaysPack':
          this.IsSevenDaysPack = red;
          bus.emit(ConstantVals.SEVEN_GIFT);
          break;
        case 'RD_IsTwoPassword':
          this.IsTwoPassword = red;
          break;
        case 'RD_IsWeChatPublic':
          this.IsWeChatPublic = red;
          bus.emit(ConstantVals.FOLLOW_GIFT_TAKEN);
      }
    }
  }
}

/** Begun anew every day. */
const TODAY = [StorageKeys.IS_TODAY_SIGNED, StorageKeys.IS_FIRST_EXITGAME, StorageKeys.IS_TODAY_POPTASK];
