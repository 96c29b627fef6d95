// Changes the second password. The player confirms it with the old one, or with a code that is sent to his address.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { passwordFault } from '#core/base/texts';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { Node } from '#engine/node';
import type { WordButton } from '#ui';
import type { CodeSender } from '../../account/CodeSender';

export class ChangeWarehousePasswordLayer extends MyComponent {
  readonly editbox_oldPassword!: EditBox;
  readonly editbox_newpassword!: EditBox;
  readonly editbox_passwordagain!: EditBox;
  readonly editbox_code!: EditBox;
  readonly sender!: CodeSender;
  /** The first line of the form: the old password, or the code in its place. */
  readonly oldNode!: Node;
  readonly codeNode!: Node;
  /** Changes from the old password to a code. It is shown only if the account is bound to an address. */
  readonly forgotBtn!: Node;
  readonly sureBtn!: WordButton;

  override onLoad() {
    super.onLoad();
    this.forgotBtn.active = !!GameUtil.instance.mUserInfo.bindPhoneNum;
  }

  forgotBtnClick() {
    this.oldNode.active = this.forgotBtn.active = false;
    this.codeNode.active = true;
  }

  getVerifyCodeBtnClick() {
    const phoneNumber = GameUtil.instance.mUserInfo.bindPhoneNum ?? '';
    void this.sender.send(this.ask(ClientCmd.SEND_PHONE_CODE, { phoneNumber }));
  }

  async changePasswordBtnClick() {
    const SecondPassword = this.editbox_newpassword.text;
    const fault = passwordFault(SecondPassword, this.editbox_passwordagain.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    const proof = this.codeNode.active
      ? { code: this.editbox_code.text }
      : { oldSecondPassword: this.editbox_oldPassword.text };
    this.sureBtn.interactable = false;
    const done = () => {
      GameUtil.instance.mUserInfo.userSecPwdString = SecondPassword;
      tellPlayer(Language.lang('houseStore_tip'), () => {
        if (!this.isValid) return; // he has gone elsewhere meanwhile
        PopLayerManager.closeView(views.SafetyCenter);
        this.closeBtnClick();
      });
    };
    await this.ask(ClientCmd.MODIFY_SECOND_PASSWORD, { SecondPassword, ...proof }, { done });
    this.sureBtn.interactable = true;
  }
}
