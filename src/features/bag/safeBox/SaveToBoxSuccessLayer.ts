// The code of a new safe box, to be copied and handed to a friend.

import { copyToClipBoard } from '#core/phone/clipboard';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    SaveToBoxSuccessLayer: string;
    StoringRecordsLayer: undefined;
  }
}

export class SaveToBoxSuccessLayer extends Component {
  readonly codeLabel!: Label;

  override onLoad() {
    this.codeLabel.text = dataOf<string>(this);
  }

  copyBtnClick() {
    void copyToClipBoard(this.codeLabel.text);
  }

  checkRecordBtnClick() {
    PopLayerManager.popView(ViewConstantVals.StoringRecordsLayer);
    this.closeBtnClick();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.SaveToBoxSuccessLayer);
  }
}
