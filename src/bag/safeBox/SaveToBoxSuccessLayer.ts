// The code of a new safe box, to be copied and handed to a friend.
import { Component } from '../../engine/component';
import type { Label } from '../../engine/text/label';
import { copyToClipBoard } from '../../phone/clipboard';
import { dataOf } from '../../popups/PopDataLayer';
import { PopLayerManger } from '../../popups/PopLayerManger';
import { ViewConstantVals } from '../../popups/ViewConstantVals';

declare module '../../popups/ViewConstantVals' {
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
    PopLayerManger.popView(ViewConstantVals.StoringRecordsLayer);
    this.closeBtnClick();
  }

  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.SaveToBoxSuccessLayer);
  }
}
