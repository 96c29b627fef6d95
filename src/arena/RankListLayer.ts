// The window of a rank list, before there are ranks in it.
import { Component } from '../engine/component';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';

export class RankListLayer extends Component {
  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.rankListLayer);
  }
}
