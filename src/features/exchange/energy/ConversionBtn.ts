// The way to magic stones: opens their exchange when the player wants it, and by itself when he has none to fire.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { GameUtil } from '../../../core/player/GameUtil';
import { room } from '../../../core/player/room';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import type { Node } from '../../../engine/node';
import { shownStones } from './counts';

export class ConversionBtn extends MyComponent {
  /** Lit while the stones do not pay a single shot. */
  readonly mark!: Node;

  override onLoad() {
    super.onLoad();
    if (!room.checkEnergyGame()) return this.node.destroy();
    this.regEvent(ConstantVals.OPEN_CONVERSIONLAYER, this.openConversionLayer);
    this.refreshProperty();
    // who sat down without stones was called here before anybody could listen
    if (this.mark.active) this.openConversionLayer();
  }

  override refreshProperty() {
    this.mark.active = shownStones() < (GameUtil.instance.myChairInfo?.nowCannoon ?? 0);
  }

  private openConversionLayer() {
    PopLayerManager.popView(ViewConstantVals.ConversionLayer);
  }
}
