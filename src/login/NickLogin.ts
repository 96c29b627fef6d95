// Logs in with a name and a password.

import { Language } from '../base/Language';
import { MyCommonpent } from '../base/MyCommonpent';
import type { EditBox } from '../engine/editbox';
import { nickLogin } from '../line/road';
import { tellPlayer } from '../popups/messageBox';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { whenOpen } from './checked';

export class NickLogin extends MyCommonpent {
  readonly nickEB!: EditBox;
  readonly pwdEB!: EditBox;

  override start() {
    // an account that this device knows, but whose password is needed again
    this.nickEB.text = dataOf<{ account?: string } | undefined>(this)?.account ?? '';
  }

  confirmBtnClick() {
    const [name, password] = [this.nickEB.text, this.pwdEB.text];
    if (!name) return tellPlayer(Language.lang('pls_input_nickname'));
    if (!password) return tellPlayer(Language.lang('pls_reinput_pwd'));
    return whenOpen(() => nickLogin(name, password));
  }

  forgotPwd() {
    PopLayerManger.popView(ViewConstantVals.ForgetPassword);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.NickNameLoginLayer);
  }
}
