// Sells phone credit for fish tickets, and leads to the list of what the player has bought.

import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { CREDIT_TICKETS } from '../giftShop/giftRows';

export class ExchangeMallLayer extends MyComponent {
  /** The price. */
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
}
