// In place of a form, for players who could not prove that an order is theirs: first, the account is bound to a phone or address.
import type { GiftMallRow } from '../../../core/items/GiftMallRow';
import { GameUtil } from '../../../core/player/GameUtil';
import { PlayerData } from '../../../core/player/PlayerData';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { GiftShopExchangeItem } from './GiftShopExchangeItem';
import { isDelivered } from './giftRows';

const { GiftShopExchangeLayer, GiftShopLayer, PersonalInformation } = ViewConstantVals;

export const needsBinding = (row: GiftMallRow) =>
  !isDelivered(row) && PlayerData.checkBindPhone() && !GameUtil.instance.mUserInfo.bindPhoneNum;

export class GiftShopExchangeBind extends GiftShopExchangeItem {
  /** Leads to where that is done. */
  override async pay() {
    PopLayerManager.closeView(GiftShopExchangeLayer);
    PopLayerManager.closeView(GiftShopLayer);
    PopLayerManager.popView(PersonalInformation);
  }
}
