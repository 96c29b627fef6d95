// A new login password, confirmed with a code.
import { Language } from '../../../core/base/Language';
import { passwordFault } from '../../../core/base/texts';
import { tellPlayer } from '../../../core/popups/messageBox';
import type { EditBox } from '../../../engine/editbox';
import type { WordButton } from '../../../ui';
import type { CodeSender } from '../CodeSender';
import { changePassword } from '../ownAccount';
import { CodePage } from './CodePage';

export class ChangePasswordNode extends CodePage {
  readonly editbox_newpassword!: EditBox;
  readonly editbox_passwordagain!: EditBox;
  readonly editbox_phonenum!: EditBox;
  readonly editbox_code!: EditBox;
  readonly sender!: CodeSender;
  readonly sureBtn!: WordButton;

  getVerifyCodeBtnClick() {
    this.sendCode(this.editbox_phonenum, this.sender);
  }

  async changePasswordBtnClick() {
    const { editbox_newpassword: password, editbox_phonenum: contact, editbox_code: code } = this;
    const fault = passwordFault(password.text, this.editbox_passwordagain.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    const isFilled = this.check([
      ['contact', contact],
      ['code', code],
    ]);
    if (!isFilled) return;
    this.sureBtn.interactable = false;
    await this.alive(changePassword(password.text, { phoneNumber: contact.text, code: code.text }));
    this.sureBtn.interactable = true;
  }
}
