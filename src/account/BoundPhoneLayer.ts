// Tells what the account is bound to, and where that can be changed.
import { MyCommonpent } from '../base/MyCommonpent';
import type { Label } from '../engine/text/label';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { boundWords } from './maskContact';

/**
 * Shows the bound address in masked form and leads on to the safety centre. The words are read
 * once, on loading, so a binding that changes while this is open does not show here until it is
 * loaded again.
 */
export class BoundPhoneLayer extends MyCommonpent {
  readonly boundPhoneNumLabel!: Label;

  override onLoad() {
    super.onLoad();
    // Becomes an empty text when nothing is bound, because `boundWords` then leaves out its
    // heading too.
    this.boundPhoneNumLabel.text = boundWords();
  }

  goToSafetyCenter() {
    // Closes itself first, so that the safety centre takes its place and does not open on top of
    // it.
    this.closeBtnClick();
    PopLayerManger.popView(ViewConstantVals.SafetyCenter);
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.BoundPhoneLayer);
  }
}
