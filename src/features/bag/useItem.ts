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

/** Tells why an item can't be used; the bag stays open behind the message. */
function refuse(source: string) {
  PopLayerManager.popView(views.levelUpSource, { source });
  return false;
}
const notYet = () => refuse(Language.lang('bagItemLayer_cannotOpen'));

async function forge() {
  if (PlayerData.getUnLockedCannon() < FORGE_CANNON) return refuse(Language.lang('bag_forgeFrom', '', [FORGE_CANNON]));
  if (!(await PlayerData.getNextLockedCannonJson())) return refuse(Language.lang('bag_forgeDone'));
  return toForge(views.BuildMainLayer)();
}

async function exchange({ goodsIndex = 0 }: ItemRow) {
  if (await showBagGiftShop(goodsIndex)) return;
  tellPlayer(Language.lang('openGiftLayer_err'));
  return false;
}

/** An item without a row here leads nowhere. False means that nothing has opened. */
const ways: Readonly<Record<number, (item: ItemRow) => unknown>> = {
  [TURN.count]: ({ id }) => PopLayerManager.popView(views.BagItemUseLayer, { itemId: id, type: BagHandleType.USE }),
  // windows that the game does not have yet
  2: notYet,
  3: notYet,
  4: notYet,
  [TURN.mall]: to(views.ShopLayer),
  [TURN.monthlyCard]: shopVipGiftLayer,
  [TURN.activities]: () => bus.emit(ConstantVals.SHOW_ACTIVITY),
  [TURN.mail]: to(views.MailLayer),
  [TURN.vip]: to(views.VipPrivilegeLayer),
  [TURN.exchangeMall]: to(views.ExchangeMallLayer),
  [TURN.forge]: forge,
  [TURN.giftShop]: exchange,
};

/** Uses an item. If that opens a window, the bag closes. */
export async function useItem(item: ItemRow) {
  if (!item.use || (await ways[item.turn]?.(item)) === false) return;
  PopLayerManager.closeView(views.bagItemLayer);
  PopLayerManager.closeView(views.BagLayer);
}
