// The rules of the goblin's pool. The own cannon waits while they are read.

import { BulletPause } from '../../../../core/popups/BulletPause';
import { PopLayerManager } from '../../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../../core/popups/ViewConstantVals';

export class GoblinIntroduce extends BulletPause {
  closeIntroduce() {
    PopLayerManager.closeView(ViewConstantVals.goblinIntroduce);
  }
}
