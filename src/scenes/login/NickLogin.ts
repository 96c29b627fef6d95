// Logs in with a name and a password.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { nickLogin } from '#core/line/road';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { EditBox } from '#engine/editbox';
import { whenOpen } from './checked';

export class NickLogin extends MyComponent {
  readonly nickField!: EditBox;
  readonly passwordField!: EditBox;

  override start() {
    // the name of an account that this device knows, if its password has to be entered again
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
}
