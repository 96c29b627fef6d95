// Gives a guest's account a name and a password, so that he can log in with it on every device.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { accountFault } from '#core/base/texts';
import { tellPlayer } from '#core/popups/messageBox';
import type { EditBox } from '#engine/editbox';
import type { WordButton } from '#ui';
import { nameAccount } from './ownAccount';

export class SetAccountPassword extends MyComponent {
  readonly nickEditBox!: EditBox;
  readonly pwdEditBox!: EditBox;
  readonly rePwdEditBox!: EditBox;
  readonly sureBtn!: WordButton;

  /** The window stays open until the server accepts the name: if it is taken, the player can try another. */
  async confirmBtnClick() {
    const [nickName, passWord] = [this.nickEditBox.text, this.pwdEditBox.text];
    const fault = accountFault(nickName, passWord, this.rePwdEditBox.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    this.sureBtn.interactable = false;
    const isNamed = await this.alive(nameAccount(nickName, passWord));
    this.sureBtn.interactable = true;
    if (isNamed) this.closeBtnClick();
  }
}
