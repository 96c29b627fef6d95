// Stands in place of the order form if the account is bound to no address or phone: without one, the player can't prove that an
// order is his.
import type { GiftMallRow } from '#core/items/GiftMallRow';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { GiftShopExchangeItem } from './GiftShopExchangeItem';
import { isDelivered } from './giftRows';

const { GiftShopExchangeLayer, GiftShopLayer, PersonalInformation } = ViewConstantVals;

export const needsBinding = (row: GiftMallRow) =>
  !isDelivered(row) && PlayerData.checkBindPhone() && !GameUtil.instance.mUserInfo.bindPhoneNum;

export class GiftShopExchangeBind extends GiftShopExchangeItem {
  /** The button costs nothing here. */
  protected override markPayable() {}

  /** Opens the player's profile, where he can bind an address or phone. */
  override async pay() {
    PopLayerManager.closeView(GiftShopExchangeLayer);
    PopLayerManager.closeView(GiftShopLayer);
    PopLayerManager.popView(PersonalInformation);
  }
}
