// Explains how the game comes onto the phone's home screen.
import { Component } from '../engine/component';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';

export class AddDeskIconLayer extends Component {
  closeClick() {
    PopLayerManger.closeView(ViewConstantVals.AddDeskIconLayer);
  }
}
