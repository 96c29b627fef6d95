// Explains how the game comes onto the phone's home screen.

import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';

export class AddDeskIconLayer extends Component {
  closeClick() {
    PopLayerManager.closeView(ViewConstantVals.AddDeskIconLayer);
  }
}
