// Makes a new account with a name and a password, and logs in with it.

import { Language } from '../base/Language';
import { MyCommonpent } from '../base/MyCommonpent';
import { isNickNameOk, passwordFault } from '../base/texts';
import type { EditBox } from '../engine/editbox';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { LoginManger } from '../session/LoginManger';

/** What is wrong with the form, as a key of the language tables; nothing when all is well. */
export function faultOf(name: string, password: string, again: string) {
  if (!name) return 'pls_input_nickname';
  return isNickNameOk(name) ? passwordFault(password, again) : 'nickname_limit';
}

export class CreateAccount extends MyCommonpent {
  readonly nickEditBox!: EditBox;
  readonly pwdEditBox!: EditBox;
  readonly rePwdEditBox!: EditBox;

  /** Stays open until the hall comes: a name that is taken can be changed. */
  confirmBtnClick() {
    const [name, password, again] = [this.nickEditBox, this.pwdEditBox, this.rePwdEditBox].map((box) => box.text);
    const fault = faultOf(name!, password!, again!);
    if (fault) tellPlayer(Language.lang(fault));
    else LoginManger.accountRegister(name!, password!);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.CreateAccountLayer);
  }
}
