// The small exchange for phone credit, with the way to what has been exchanged.

import { MyComponent } from '../../../core/base/MyComponent';
import { ITEM } from '../../../core/items/ids';
import { PackManager } from '../../../core/items/PackManager';
import { PlayerData } from '../../../core/player/PlayerData';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import type { Sprite } from '../../../engine/sprite';
import type { Label } from '../../../engine/text/label';
import { CREDIT_TICKETS } from '../giftShop/giftRows';

export class ExchangeMallLayer extends MyComponent {
  /** What it costs. */
  readonly costIcon!: Sprite;
  readonly costLabel!: Label;

  override refreshProperty() {
    const hasCard = PlayerData.getItemByKey(ITEM.creditCard) > 0;
    this.costIcon.picture = PackManager.loadPropSpriteFrame(hasCard ? ITEM.creditCard : ITEM.ticket);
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
