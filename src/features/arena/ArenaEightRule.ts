// The rules of the match of eight.

import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';

export class ArenaEightRule extends Component {
  closeBtnListener() {
    PopLayerManager.closeView(views.ArenaEightRule);
  }
}
