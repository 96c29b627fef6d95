// The rules of the goblin's pool. The own cannon waits while they are read.

import { PauseFire } from '../../../../core/popups/PauseFire';
import { PopLayerManager } from '../../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../../core/popups/ViewConstantVals';

export class GoblinIntroduce extends PauseFire {
  override onLoad() {
    super.onLoad();
    this.stopFire();
  }

  closeIntroduce() {
    PopLayerManager.closeView(ViewConstantVals.goblinIntroduce);
  }
}
