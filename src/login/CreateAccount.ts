// Makes a new account with a name and a password, and logs in with it.

import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import { accountFault } from '../base/texts';
import type { EditBox } from '../engine/editbox';
import { accountRegister } from '../line/road';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';

export class CreateAccount extends MyComponent {
  readonly nickEditBox!: EditBox;
  readonly pwdEditBox!: EditBox;
  readonly rePwdEditBox!: EditBox;

  /** Stays open until the hall comes: a name that is taken can be changed. */
  confirmBtnClick() {
    const [name, password, again] = [this.nickEditBox, this.pwdEditBox, this.rePwdEditBox].map((box) => box.text);
    const fault = accountFault(name!, password!, again!);
    if (fault) tellPlayer(Language.lang(fault));
    else accountRegister(name!, password!);
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.CreateAccountLayer);
  }
}
