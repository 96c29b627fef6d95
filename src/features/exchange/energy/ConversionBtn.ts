// The button that opens the exchange for magic stones, which the energy room is played with. The exchange also opens by itself
// when the player has too few for a shot, or sits down with too few for his greatest.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import { shownCount } from '#core/player/heldBack';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Node } from '#engine/node';

export class ConversionBtn extends MyComponent {
  /** Lit while the player can't pay a single shot. */
  readonly mark!: Node;

  override onLoad() {
    super.onLoad();
    if (!room.checkEnergyGame()) return this.node.destroy();
    this.regEvent(ConstantVals.OPEN_CONVERSIONLAYER, this.openConversionLayer);
    this.refreshProperty();
    // when the player sat down, the event came before this button was there
    if (this.lacks('nowSecondaryCannon')) this.openConversionLayer();
  }

  override refreshProperty() {
    this.mark.active = this.lacks('nowCannoon');
  }

  private lacks(shot: 'nowCannoon' | 'nowSecondaryCannon') {
    return shownCount(ITEM.magicStone) < (GameUtil.instance.myChairInfo?.[shot] ?? 0);
  }

  private openConversionLayer() {
    PopLayerManager.popView(ViewConstantVals.ConversionLayer);
  }
}
