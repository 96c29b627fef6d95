// The small exchange for phone credit, with the way to what has been exchanged.
import { MyComponent } from '../../base/MyComponent';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { PackManager } from '../../items/PackManager';
import { ENUM_ITEM } from '../../player/items';
import { PlayerData } from '../../player/PlayerData';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { CREDIT_TICKETS } from '../giftShop/giftRows';

/** Stands for the credit; whoever has one pays with it. */
const CARD = 100044;

export class ExchangeMallLayer extends MyComponent {
  /** What it costs. */
  readonly costIcon!: Sprite;
  readonly costLabel!: Label;

  override refreshProperty() {
    const hasCard = PlayerData.getItemByKey(CARD) > 0;
    this.costIcon.picture = PackManager.loadPropSpriteFrame(hasCard ? CARD : ENUM_ITEM.FISH_TICKET);
    this.costLabel.text = hasCard ? 1 : CREDIT_TICKETS;
  }

  override onLoad() {
    super.onLoad();
    this.refreshProperty();
  }

  phoneClick() {
    PopLayerManager.popView(ViewConstantVals.InputPhoneNumLayer);
  }

  recordClick() {
    PopLayerManager.popView(ViewConstantVals.exchangeRecordLayer);
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.ExchangeMallLayer);
  }
}
