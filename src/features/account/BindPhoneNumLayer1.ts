// Stands before everything that secures the account: it lets only those pass who enter a code sent to the account's address.

import { isContact } from '#core/base/texts';
import { GameUtil } from '#core/player/GameUtil';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals, type ViewEntry } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Label } from '#engine/text/label';
import { BindForm } from './BindForm';
import { boundWords, isBoundToPhone } from './maskContact';
import { ownerProved, tellSuccess } from './ownAccount';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    /** The window that opens afterwards; the safety centre, if none is named. */
    BindPhoneNumLayer1: ViewEntry<undefined> | undefined;
  }
}

export class BindPhoneNumLayer1 extends BindForm {
  /** The address that the code goes to. */
  readonly boundLabel!: Label;

  override onLoad() {
    super.onLoad();
    this.boundLabel.text = boundWords();
  }

  protected override get faults() {
    const faults = isBoundToPhone() ? { address: 'phone_number_length_error', code: 'bind_enterCode' } : super.faults;
    return isContact(this.address) ? { ...faults, address: 'account_notBound' } : faults;
  }

  /** A code to any other address would go to a stranger, and the player would wait for it. */
  protected override isAddress(text: string) {
    return text === GameUtil.instance.mUserInfo.bindPhoneNum;
  }

  protected async submit(emailAddress: string, code: string) {
    const next = dataOf<ViewEntry<undefined> | undefined>(this) ?? ViewConstantVals.SafetyCenter;
    const done = ({ reward }: Answer<ClientCmd.VERIFY_EMAIL_CODE>) => {
      ownerProved();
      clearRedMark(RedPointID.RP_BindPhone);
      tellSuccess(isBoundToPhone() ? 'bind_phoneVerified' : 'VerifyEmailSuccess', reward, () => {
        if (!this.isValid) return; // he has gone elsewhere meanwhile
        this.closeBtnClick();
        PopLayerManager.popView(next);
      });
    };
    await this.ask(ClientCmd.VERIFY_EMAIL_CODE, { emailAddress, code }, { done });
  }
}
