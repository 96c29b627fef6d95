// The offers that follow when a cannon has been unlocked.
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { openDailyGiftLayer } from '../../giftPacks/daily/openDailyGiftLayer';
import { shopVipGiftLayer } from '../../shop/vip/shopVipGiftLayer';
import { openBatteryGiftLayer } from '../gift/openBatteryGiftLayer';

const monthlyCard = () => !PlayerData.checkMouthCard() && shopVipGiftLayer();

/** By the cannon's multiple. */
const offers: Record<number, () => unknown> = {
  100: () =>
    PlayerData.getFirstCharge() ? openBatteryGiftLayer() : PopLayerManager.popView(ViewConstantVals.firstChargeLayer),
  200: () => openDailyGiftLayer(true),
  300: monthlyCard,
  500: () => openBatteryGiftLayer(),
  700: monthlyCard,
  1000: () => openBatteryGiftLayer(),
};

/** Shows the offer that belongs to the cannon which has just been unlocked, if there is one. */
export function jumpFromLock(multiple: number) {
  const offer = offers[multiple];
  if (offer) void turns.take(() => room.checkInGame() && void offer());
}
