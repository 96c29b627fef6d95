// An empty window for a list of ranks.

import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';

export class RankListLayer extends Component {
  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.rankListLayer);
  }
}
