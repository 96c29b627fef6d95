// A window at the table that tells how many fish tickets the player has, and leads to the shop where he can spend them.

import { getWan } from '#core/base/amounts';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { BulletPause } from '#core/popups/BulletPause';
import type { Label } from '#engine/text/label';
import { showGiftShopLayer } from './openGiftShop';

export class CollectTicket extends BulletPause {
  readonly ticketLabel!: Label;

  override start() {
    this.ticketLabel.text = getWan(PlayerData.getItemByKey(ITEM.ticket));
  }

  checkAwardClick() {
    this.continueClick();
    void showGiftShopLayer();
  }

  continueClick() {
    this.closeBtnClick();
  }
}
