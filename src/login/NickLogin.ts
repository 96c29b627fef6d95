// Logs in with a name and a password.

import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import type { EditBox } from '../engine/editbox';
import { nickLogin } from '../line/road';
import { tellPlayer } from '../popups/messageBox';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { whenOpen } from './checked';

export class NickLogin extends MyComponent {
  readonly nickField!: EditBox;
  readonly passwordField!: EditBox;

  override start() {
    // an account that this device knows, but whose password is needed again
    this.nickField.text = dataOf<{ account?: string } | undefined>(this)?.account ?? '';
  }

  confirmBtnClick() {
    const [name, password] = [this.nickField.text, this.passwordField.text];
    if (!name) return tellPlayer(Language.lang('pls_input_nickname'));
    if (!password) return tellPlayer(Language.lang('pls_reinput_pwd'));
    return whenOpen(() => nickLogin(name, password));
  }

  forgotPwd() {
    PopLayerManager.popView(ViewConstantVals.ForgetPassword);
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.NickNameLoginLayer);
  }
}
