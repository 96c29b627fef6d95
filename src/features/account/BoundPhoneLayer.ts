// Tells which address or phone the account is bound to, and leads to where that can be changed.
import { MyComponent } from '#core/base/MyComponent';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Label } from '#engine/text/label';
import { boundWords } from './maskContact';

export class BoundPhoneLayer extends MyComponent {
  readonly boundPhoneNumLabel!: Label;

  override onLoad() {
    super.onLoad();
    this.boundPhoneNumLabel.text = boundWords();
  }

  goToSafetyCenter() {
    this.closeBtnClick();
    PopLayerManager.popView(ViewConstantVals.SafetyCenter);
  }
}
