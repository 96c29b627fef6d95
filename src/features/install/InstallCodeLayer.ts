// Shows a QR code with the address from which a phone can install the game.

import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Sprite } from '#engine/sprite';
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
