// A new password for the account; the player logs in with it at once.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { passwordFault } from '#core/base/texts';
import { tellPlayer } from '#core/popups/messageBox';
import type { EditBox } from '#engine/editbox';
import type { WordButton } from '#ui';
import { changePassword } from './ownAccount';

export class ChangeLoginPasswordLayer extends MyComponent {
  readonly editbox_newpassword!: EditBox;
  readonly editbox_passwordagain!: EditBox;
  readonly sureBtn!: WordButton;

  async changePasswordBtnClick() {
    const password = this.editbox_newpassword.text;
    // Gets both entries and gives the key of the message to show, or something falsy if they will
    // do.
    const fault = passwordFault(password, this.editbox_passwordagain.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    // Locked while the request is under way, so that a second press can't send another. The result
    // isn't looked at here: the button is freed whether or not the password was accepted.
    this.sureBtn.interactable = false;
    await this.alive(changePassword(password));
    this.sureBtn.interactable = true;
  }
}
