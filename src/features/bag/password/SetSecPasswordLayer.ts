// Sets the second password of an account that has none yet.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { passwordFault } from '#core/base/texts';
import { umCounter } from '#core/phone/counter';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { WordButton } from '#ui';

export class SetSecPasswordLayer extends MyComponent {
  readonly editBox_pwd!: EditBox;
  readonly editBox_pwd_again!: EditBox;
  readonly sureBtn!: WordButton;

  async changePasswordBtnClick() {
    const SecondPassword = this.editBox_pwd.text;
    // `passwordFault` gives the key of a text, or something falsy if both entries will do. The
    // button is still enabled here, so the player can correct the fields and try again.
    const fault = passwordFault(SecondPassword, this.editBox_pwd_again.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    // Stays disabled while the request runs, so that a second tap doesn't send it twice.
    this.sureBtn.interactable = false;
    const done = () => {
      GameUtil.instance.mUserInfo.IsTwoPassword = true;
      tellPlayer(Language.lang('ChangeSecLvPassword_success'), () => {
        umCounter('A_BagSecPassWardSetSuccess', '新背包二级密码设置成功按钮');
        this.closeBtnClick();
      });
    };
    // Goes without an old password or a code, whereas `ChangeWarehousePasswordLayer` sends one of
    // them with this same command.
    await this.ask(ClientCmd.MODIFY_SECOND_PASSWORD, { SecondPassword }, { done });
    this.sureBtn.interactable = true;
  }
}
