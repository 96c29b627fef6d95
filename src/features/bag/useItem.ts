// What the button "use" of the bag does for each item, as the item table says.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { TURN } from '#core/items/ids';
import type { ItemRow } from '#core/items/Packs';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { to } from '#core/popups/ways';
import { bus } from '#engine/events';
import { toForge } from '../cannons/forge/forgeState';
import { showBagGiftShop } from '../exchange/giftShop/openGiftShop';
import { shopVipGiftLayer } from '../shop/vip/shopVipGiftLayer';
import { BagHandleType } from './itemDeals';

/** The cannon from which on crystals are needed. */
const FORGE_CANNON = 3000;

/** Tells that an item can't be used now. */
const refuse = () => PopLayerManager.popView(views.levelUpSource, { source: Language.lang('bagItemLayer_cannotOpen') });

async function forge() {
  const isReady = PlayerData.getUnLockedCannon() >= FORGE_CANNON && (await PlayerData.getNextLockedCannonJson());
  if (isReady) toForge(views.BuildMainLayer)();
  else refuse();
}

async function exchange({ goodsIndex = 0 }: ItemRow) {
  if (await showBagGiftShop(goodsIndex)) return;
  tellPlayer(Language.lang('openGiftLayer_err'));
  return false;
}

/** An item without a row here leads nowhere. After false, the bag stays open. */
const ways: Readonly<Record<number, (item: ItemRow) => unknown>> = {
  [TURN.count]: ({ id }) => PopLayerManager.popView(views.BagItemUseLayer, { itemId: id, type: BagHandleType.USE }),
  // windows that the game does not have yet
  2: refuse,
  3: refuse,
  4: refuse,
  [TURN.mall]: to(views.ShopLayer),
  [TURN.monthlyCard]: shopVipGiftLayer,
  [TURN.activities]: () => bus.emit(ConstantVals.SHOW_ACTIVITY),
  [TURN.mail]: to(views.MailLayer),
  [TURN.vip]: to(views.VipPrivilegeLayer),
  [TURN.exchangeMall]: to(views.ExchangeMallLayer),
  [TURN.forge]: forge,
  [TURN.giftShop]: exchange,
};

/** Uses an item, and closes the bag. */
export async function useItem(item: ItemRow) {
  if (!item.use || (await ways[item.turn]?.(item)) === false) return;
  PopLayerManager.closeView(views.bagItemLayer);
  PopLayerManager.closeView(views.BagLayer);
}
