// The way into the safety centre: only whoever can read the account's own address passes.
import { clearBadge } from '../badges/clearBadge';
import { isContact } from '../base/texts';
import type { Label } from '../engine/text/label';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { RedPointID } from '../proto/RedPointID';
import { GameUtil } from '../session/GameUtil';
import { BindForm } from './BindForm';
import { boundWords } from './maskContact';
import { tellSuccess } from './ownAccount';

/**
 * Shows the masked address that is bound now, takes an address and a code through the form it
 * extends, and has the server check the pair. Only an answer marks the account as checked, clears
 * the badge and tells of the reward; the safety centre opens after that message.
 */
export class BindPhoneNumLayer1 extends BindForm {
  /** Which address it is. */
  readonly boundLabel!: Label;

  override onLoad() {
    super.onLoad();
    this.boundLabel.text = boundWords();
  }

  /**
   * Widens or narrows what the form takes as an address to whatever `isContact` accepts.
   */
  protected override isAddress(text: string) {
    return isContact(text);
  }

  /**
   * Without an answer it stops before anything is changed, so the account stays unchecked, the
   * badge stays and the form remains open for another try.
   */
  protected async submit(emailAddress: string, code: string) {
    const answer = await this.ask(ClientCmd.VERIFY_EMAIL_CODE, { emailAddress, code });
    if (!answer) return;
    GameUtil.instance.mUserInfo.checkPhone = true;
    clearBadge(RedPointID.RP_BindPhone);
    // Closing and moving on wait in the callback, so the reward is told while this form is still
    // there.
    tellSuccess('VerifyEmailSuccess', answer.reward, () => {
      this.closeBtnClick();
      PopLayerManger.popView(ViewConstantVals.SafetyCenter);
    });
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.BindPhoneNumLayer1);
  }
}
