// How the match of eight is played.
import { Component } from '../engine/component';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';

export class ArenaEightRule extends Component {
  closeBtnListener() {
    PopLayerManager.closeView(views.ArenaEightRule);
  }
}
