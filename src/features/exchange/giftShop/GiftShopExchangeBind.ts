// Stands in place of the order form if the account is bound to no address or phone: without one, the player can't prove that an
// order is his.
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { GiftShopExchangeItem } from './GiftShopExchangeItem';
import { isDelivered } from './giftRows';

export const needsBinding = (row: GiftMallRow) =>
  !isDelivered(row) && PlayerData.checkBindPhone() && !GameUtil.instance.mUserInfo.bindPhoneNum;

export class GiftShopExchangeBind extends GiftShopExchangeItem {
  /** The button costs nothing here. */
  protected override markPayable() {}

  /** Lets the player bind an address, over the goods: he comes back to them, and finds the order form there. */
  override async pay() {
    PopLayerManager.popView(ViewConstantVals.BindPhoneNumLayer);
  }
}
