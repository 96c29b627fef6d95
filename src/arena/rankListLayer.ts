// The window of a rank list, before there are ranks in it.
import { Component } from '../engine/component';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';

export class rankListLayer extends Component {
  closeBtnClick() {
    PopLayerManger.closeView(ViewConstantVals.rankListLayer);
  }
}
