// Sets the second password of an account that has none yet.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { passwordFault } from '#core/base/texts';
import { ask } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { WordButton } from '#ui';

/** Notes that the account has the password now, even if the window has closed before the answer came. */
async function setFirstPassword(SecondPassword: string) {
  if (!(await ask(ClientCmd.MODIFY_SECOND_PASSWORD, { SecondPassword }))) return false;
  GameUtil.instance.mUserInfo.IsTwoPassword = true;
  return true;
}

export class SetSecPasswordLayer extends MyComponent {
  readonly editBox_pwd!: EditBox;
  readonly editBox_pwd_again!: EditBox;
  readonly sureBtn!: WordButton;

  async changePasswordBtnClick() {
    const SecondPassword = this.editBox_pwd.text;
    const fault = passwordFault(SecondPassword, this.editBox_pwd_again.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    this.sureBtn.interactable = false;
    const isSet = await this.alive(setFirstPassword(SecondPassword));
    this.sureBtn.interactable = true;
    if (!isSet) return;
    tellPlayer(Language.lang('ChangeSecLvPassword_success'), () => {
      umCounter('A_BagSecPassWardSetSuccess', '新背包二级密码设置成功按钮');
      this.closeBtnClick();
    });
  }
}
