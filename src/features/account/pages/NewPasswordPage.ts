// The base of the pages that set a new password: the player types it twice, and confirms it with a code.
import { Language } from '#core/base/Language';
import { passwordFault } from '#core/base/texts';
import { tellPlayer } from '#core/popups/messageBox';
import type { EditBox } from '#engine/editbox';
import type { WordButton } from '#ui';
import type { CodeSender } from '../CodeSender';
import { CodePage } from './CodePage';

/**
 * The texts of the contact and code fields as they were typed. changePasswordBtnClick does not
 * check them, so each change has to do that itself, as ChangePasswordNode does before it sends
 * anything.
 */
export interface Proof {
  readonly phoneNumber: string;
  readonly code: string;
}

export abstract class NewPasswordPage extends CodePage {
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
    const password = this.editbox_newpassword.text;
    // Compared before the button is locked, so that after a faulty entry the player can correct it
    // and click again.
    const fault = passwordFault(password, this.editbox_passwordagain.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    // Locked while change runs, so that a second click does not send the password twice.
    this.sureBtn.interactable = false;
    await this.alive(this.change(password, { phoneNumber: this.editbox_phonenum.text, code: this.editbox_code.text }));
    this.sureBtn.interactable = true;
  }

  /**
   * Sends the password, which has passed passwordFault by then. The result is ignored, so telling
   * the player how it went is not done by this class.
   */
  protected abstract change(password: string, proof: Proof): Promise<unknown>;
}
