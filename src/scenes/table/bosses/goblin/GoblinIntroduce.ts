// The rules of the goblin's prize pool. The player can't fire while they are open.

import { BulletPause } from '#core/popups/BulletPause';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';

export class GoblinIntroduce extends BulletPause {
  closeIntroduce() {
    PopLayerManager.closeView(ViewConstantVals.goblinIntroduce);
  }
}
