// Makes a visitor's account one with a name and a password, which opens on every device.
import { Language } from '../../core/base/Language';
import { MyComponent } from '../../core/base/MyComponent';
import { accountFault } from '../../core/base/texts';
import { tellPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import type { EditBox } from '../../engine/editbox';
import type { WordButton } from '../../ui';
import { nameAccount } from './ownAccount';

export class SetAccountPassword extends MyComponent {
  readonly nickEditBox!: EditBox;
  readonly pwdEditBox!: EditBox;
  readonly rePwdEditBox!: EditBox;
  readonly sureBtn!: WordButton;

  /** Stays open until the account has its name: one that is taken can be changed. */
  async confirmBtnClick() {
    const [nickName, passWord] = [this.nickEditBox.text, this.pwdEditBox.text];
    const fault = accountFault(nickName, passWord, this.rePwdEditBox.text);
    if (fault) return void tellPlayer(Language.lang(fault));
    this.sureBtn.interactable = false;
    const isNamed = await this.alive(nameAccount(nickName, passWord));
    this.sureBtn.interactable = true;
    if (isNamed) this.closeBtnClick();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.SetAccountPassword);
  }
}
