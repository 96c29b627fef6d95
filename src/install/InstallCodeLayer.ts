// Shows where the game can be installed from, as a code that a phone reads with its camera.
import { Component } from '../engine/component';
import type { Sprite } from '../engine/sprite';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { codeOf } from './codeOf';

export class InstallCodeLayer extends Component {
  readonly code!: Sprite;

  override onLoad() {
    this.code.picture = codeOf(dataOf<string>(this));
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.InstallCodeLayer);
  }
}
