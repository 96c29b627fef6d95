// The code of a new safe box, to be copied and handed to a friend.
import { Component } from '../../engine/component';
import type { Label } from '../../engine/text/label';
import { copyToClipBoard } from '../../phone/clipboard';
import { dataOf } from '../../popups/PopDataLayer';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals } from '../../popups/ViewConstantVals';

/**
 * The safe box's code is itself the whole data of its window, a bare string; the window of records
 * takes no data.
 */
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
    // The copy is taken from the label, so the label must hold the bare code. Any words added to
    // it would be copied along.
    void copyToClipBoard(this.codeLabel.text);
  }

  checkRecordBtnClick() {
    // The records are opened first, and then this window closes, so it does not stay behind them.
    PopLayerManager.popView(ViewConstantVals.StoringRecordsLayer);
    this.closeBtnClick();
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.SaveToBoxSuccessLayer);
  }
}
