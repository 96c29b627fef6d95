// Binds an e-mail address to the account. The first time, there is a reward.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { BindForm } from './BindForm';
import { ownerProved, tellSuccess } from './ownAccount';

export class BindPhoneNumLayer extends BindForm {
  readonly passwordBox!: EditBox;
  /** The password with its name. */
  readonly passwordRow!: Node;

  /** Whoever binds an address can log in with it, so he must know the account's password, if it has one. */
  needsPassword() {
    return GameUtil.instance.mUserInfo.hasPassword;
  }

  protected async submit(emailAddress: string, code: string) {
    const password = this.passwordRow.active ? this.passwordBox.text : '';
    if (this.passwordRow.active && !password) return void tellPlayer(Language.lang('pls_reinput_pwd'));
    const done = (bound: Answer<ClientCmd.CHECK_EMAIL_CODE>) => {
      GameUtil.instance.mUserInfo.bindPhoneNum = bound.emailAddress;
      ownerProved();
      bus.emit(ConstantVals.REFRESH_HALL_INFO);
      clearRedMark(RedPointID.RP_BindPhone);
      tellSuccess('BindEmailSuccess', bound.reward, () => this.closeBtnClick());
    };
    await this.ask(ClientCmd.CHECK_EMAIL_CODE, { emailAddress, code, password }, { done });
  }
}
