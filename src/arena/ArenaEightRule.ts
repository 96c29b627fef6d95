// How the match of eight is played.
import { Component } from '../engine/component';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';

export class ArenaEightRule extends Component {
  closeBtnListener() {
    PopLayerManger.closeView(views.ArenaEightRule);
  }
}
