// The way to what secures the account: only whoever can read its own address passes.

import { isContact } from '../../core/base/texts';
import { GameUtil } from '../../core/player/GameUtil';
import { dataOf } from '../../core/popups/PopDataLayer';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { RedPointID } from '../../core/proto/RedPointID';
import { clearRedMark } from '../../core/redMarks/setRedMark';
import type { Label } from '../../engine/text/label';
import { BindForm } from './BindForm';
import { boundWords, isBoundToPhone } from './maskContact';
import { tellSuccess } from './ownAccount';

declare module '../../core/popups/ViewConstantVals' {
  interface ViewData {
    /** Where the way leads; the safety centre, if not told otherwise. */
    BindPhoneNumLayer1: ViewEntry<undefined> | undefined;
  }
}

export class BindPhoneNumLayer1 extends BindForm {
  /** Which address it is. */
  readonly boundLabel!: Label;

  override onLoad() {
    super.onLoad();
    this.boundLabel.text = boundWords();
  }

  protected override get faults() {
    return isBoundToPhone() ? { address: 'phone_number_length_error', code: 'bind_enterCode' } : super.faults;
  }

  protected override isAddress(text: string) {
    return isContact(text);
  }

  protected async submit(emailAddress: string, code: string) {
    const answer = await this.ask(ClientCmd.VERIFY_EMAIL_CODE, { emailAddress, code });
    if (!answer) return;
    GameUtil.instance.mUserInfo.checkPhone = true;
    clearRedMark(RedPointID.RP_BindPhone);
    const next = dataOf<ViewEntry<undefined> | undefined>(this) ?? ViewConstantVals.SafetyCenter;
    tellSuccess(isBoundToPhone() ? 'bind_phoneVerified' : 'VerifyEmailSuccess', answer.reward, () => {
      this.closeBtnClick();
      PopLayerManager.popView(next);
    });
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.BindPhoneNumLayer1);
  }
}
