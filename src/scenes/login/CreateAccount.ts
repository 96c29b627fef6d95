// Makes a new account with a name and a password, and logs in with it.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { accountFault } from '#core/base/texts';
import { accountRegister } from '#core/line/road';
import { tellPlayer } from '#core/popups/messageBox';
import type { EditBox } from '#engine/editbox';

export class CreateAccount extends MyComponent {
  readonly nickEditBox!: EditBox;
  readonly pwdEditBox!: EditBox;
  readonly rePwdEditBox!: EditBox;

  /** The window stays open until the hall comes: if the name is taken, the player can try another. */
  confirmBtnClick() {
    const name = this.nickEditBox.text;
    const password = this.pwdEditBox.text;
    const fault = accountFault(name, password, this.rePwdEditBox.text);
    if (fault) tellPlayer(Language.lang(fault));
    else accountRegister(name, password);
  }
}
