// Explains how the game comes onto the phone's home screen.
import { Component } from '../engine/component';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';

export class AddDeskIconLayer extends Component {
  closeClick() {
    PopLayerManager.closeView(ViewConstantVals.AddDeskIconLayer);
  }
}
