// The rules of the goblin's pool. The own cannon waits while they are read.
import { PopLayerManger } from '../../../popups/PopLayerManger';
import { ViewConstantVals } from '../../../popups/ViewConstantVals';
import { PauseFire } from '../../levels/PauseFire';

export class GoblinIntroduce extends PauseFire {
  override onLoad() {
    super.onLoad();
    this.stopFire();
  }

  closeIntroduce() {
    PopLayerManger.closeView(ViewConstantVals.goblinIntroduce);
  }
}
