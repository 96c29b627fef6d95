// Where the bag's "use" leads, by what the item table says.
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { toForge } from '../cannons/forge/forgeState';
import { bus } from '../engine/events';
import type { ItemRow } from '../items/Packs';
import { PlayerData } from '../player/PlayerData';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { to } from '../popups/ways';
import { shopVipGiftLayer, showBagGiftShop } from '../shop/openShops';
import { BagHandleType } from './itemDeals';

/** The cannon from which on crystals are of use. */
const FORGE_CANNON = 3000;
/** `turn` of what is exchanged: the bag stays open until the goods have come. */
const EXCHANGE = 13;

const notYet = () =>
  void PopLayerManager.popView(views.levelUpSource, { source: Language.lang('bagItemLayer_cannotOpen') });

async function forge() {
  const next = PlayerData.getUnLockedCannon() >= FORGE_CANNON && (await PlayerData.getNextLockedCannonJson());
  if (next) toForge(views.BuildMainLayer)();
  else notYet();
}

/** By `turn`; the others lead nowhere. */
const ways: Readonly<Record<number, (item: ItemRow) => unknown>> = {
  0: ({ id }) => PopLayerManager.popView(views.BagItemUseLayer, { itemId: id, type: BagHandleType.USE }),
  2: notYet,
  3: notYet,
  4: notYet,
  5: to(views.ShopLayer),
  6: shopVipGiftLayer,
  7: () => bus.emit(ConstantVals.SHOW_ACTIVITY),
  8: to(views.MailLayer),
  9: to(views.VipPrivilegeLayer),
  10: to(views.ExchangeMallLayer),
  11: forge,
};

export async function useItem(item: ItemRow) {
  if (!item.use) return;
  if (item.turn !== EXCHANGE) ways[item.turn]?.(item);
  else if (!(await showBagGiftShop(item.goodsIndex ?? 0))) return void tellPlayer(Language.lang('openGiftLayer_err'));
  PopLayerManager.closeView(views.bagItemLayer);
  PopLayerManager.closeView(views.BagLayer);
}
