// Tells at a table how many fish tickets the player has, and leads to what they buy.
import { getWan } from '../../base/amounts';
import type { Label } from '../../engine/text/label';
import { ENUM_ITEM } from '../../player/items';
import { PlayerData } from '../../player/PlayerData';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { showGiftShopLayer } from '../../shop/openShops';
import { PauseFire } from '../../table/levels/PauseFire';

export class CollectTicket extends PauseFire {
  readonly ticketLabel!: Label;

  override start() {
    this.stopFire();
    this.ticketLabel.text = getWan(PlayerData.getItemByKey(ENUM_ITEM.FISH_TICKET));
  }

  checkAwardClick() {
    this.continueClick();
    void showGiftShopLayer(0);
  }

  continueClick() {
    PopLayerManager.closeView(ViewConstantVals.collectTicket);
  }
}
