// The rules of the goblin's pool. The own cannon waits while they are read.
import { PopLayerManager } from '../../../popups/PopLayerManager';
import { ViewConstantVals } from '../../../popups/ViewConstantVals';
import { PauseFire } from '../../levels/PauseFire';

export class GoblinIntroduce extends PauseFire {
  override onLoad() {
    super.onLoad();
    this.stopFire();
  }

  closeIntroduce() {
    PopLayerManager.closeView(ViewConstantVals.goblinIntroduce);
  }
}
