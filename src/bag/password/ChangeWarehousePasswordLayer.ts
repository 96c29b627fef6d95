// Another second password. It takes the old one, or a code from where the account is bound.

import type { CodeSender } from '../../account/CodeSender';
import { Language } from '../../base/Language';
import { MyComponent } from '../../base/MyComponent';
import { passwordFault } from '../../base/texts';
import type { EditBox } from '../../engine/editbox';
import type { Node } from '../../engine/node';
import { GameUtil } from '../../player/GameUtil';
import { tellPlayer } from '../../popups/messageBox';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals as views } from '../../popups/ViewConstantVals';
import { ClientCmd } from '../../proto/ClientCmd';
import type { WordButton } from '../../ui';

/**
 * The form has two ways to prove who is asking, and only one of them is sent. Which one depends on
 * the line that is visible, so codeNode.active is state here and not just looks.
 */
export class ChangeWarehousePasswordLayer extends MyComponent {
  readonly editbox_oldPassword!: EditBox;
  readonly editbox_newpassword!: EditBox;
  readonly editbox_passwordagain!: EditBox;
  readonly editbox_code!: EditBox;
  readonly sender!: CodeSender;
  /** The first line of the form: the old password, or in its place the code. */
  readonly oldNode!: Node;
  readonly codeNode!: Node;
  /** For those who have bound the account and forgotten the password. */
  readonly forgotBtn!: Node;
  readonly sureBtn!: WordButton;

  override onLoad() {
    super.onLoad();
    // Without a bound phone number there is nowhere to send a code, so the way around the old
    // password is not offered.
    this.forgotBtn.active = !!GameUtil.instance.mUserInfo.bindPhoneNum;
  }

  forgotBtnClick() {
    // The button goes away together with the old password's line; nothing in this class brings
    // either of them back.
    this.oldNode.active = this.forgotBtn.active = false;
    this.codeNode.active = true;
  }

  getVerifyCodeBtnClick() {
    const phoneNumber = GameUtil.instance.mUserInfo.bindPhoneNum ?? '';
    // The sender gets the request already under way, not a function that would start it.
    void this.sender.send(this.ask(ClientCmd.SEND_PHONE_CODE, { phoneNumber }));
  }

  async changePasswordBtnClick() {
    const SecondPassword = this.editbox_newpassword.text;
    // The new password and its repetition are checked before anything is sent, and before the
    // button is locked, so it stays usable after a fault.
    const fault = passwordFault(SecondPassword, this.editbox_passwordagain.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    const proof = this.codeNode.active
      ? { code: this.editbox_code.text }
      : { oldSecondPassword: this.editbox_oldPassword.text };
    // Locked until the answer is there, so that a second tap cannot send the change twice.
    this.sureBtn.interactable = false;
    const answer = await this.ask(ClientCmd.MODIFY_SECOND_PASSWORD, { SecondPassword, ...proof });
    this.sureBtn.interactable = true;
    // Without an answer the form stays open with what was typed, and the password kept on this
    // side remains the old one.
    if (!answer) return;
    GameUtil.instance.mUserInfo.userSecPwdString = SecondPassword;
    tellPlayer(Language.lang('houseStore_tip'), () => {
      // Both windows close only when the player has dealt with the message: the safety window
      // first, then this one.
      PopLayerManager.closeView(views.SafetyCenter);
      this.closeBtnClick();
    });
  }

  closeBtnClick() {
    PopLayerManager.closeView(views.ChangeWarehousePasswordLayer);
  }
}
