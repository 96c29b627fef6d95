// Logs in with a name and a password.
import { tell } from '../commonpopview/tips';
import { Language } from '../config/Language';
import type { EditBox } from '../engine/editbox';
import { LoginManger } from '../manager/LoginManger';
import { PopLayerManger } from '../manager/PopLayerManger';
import { MyCommonpent } from '../util/MyCommonpent';
import { dataOf } from '../util/PopDataLayer';
import { ViewConstantVals } from '../util/ViewConstantVals';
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
    if (!name) return tell(Language.lang('pls_input_nickname'));
    if (!password) return tell(Language.lang('pls_reinput_pwd'));
    return whenOpen(() => LoginManger.nickLogin(name, password));
  }

  forgotPwd() {
    PopLayerManger.popView(ViewConstantVals.ForgetPassword);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.NickNameLoginLayer);
  }
}
