// The window of a rank list, before there are ranks in it.

import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import { Component } from '../../engine/component';

export class RankListLayer extends Component {
  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.rankListLayer);
  }
}
