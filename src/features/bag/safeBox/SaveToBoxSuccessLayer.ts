// The code of a new safe box, to be copied and handed to a friend.

import { MyComponent } from '#core/base/MyComponent';
import { copyToClipBoard } from '#core/phone/clipboard';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Label } from '#engine/text/label';

declare module '#core/popups/ViewConstantVals' {
  // What each window is given when it opens: the code for this one, nothing for the list of
  // records.
  interface ViewData {
    SaveToBoxSuccessLayer: string;
    StoringRecordsLayer: undefined;
  }
}

export class SaveToBoxSuccessLayer extends MyComponent {
  readonly codeLabel!: Label;

  override onLoad() {
    // The code passed to `popView` is kept only in the label, so `copyBtnClick` copies exactly
    // what is shown.
    this.codeLabel.text = dataOf<string>(this);
  }

  copyBtnClick() {
    void copyToClipBoard(this.codeLabel.text);
  }

  checkRecordBtnClick() {
    // The records open first, then this window closes itself.
    PopLayerManager.popView(ViewConstantVals.StoringRecordsLayer);
    this.closeBtnClick();
  }
}
