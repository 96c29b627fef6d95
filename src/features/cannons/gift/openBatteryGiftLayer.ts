import { getJsonByFileName } from '#core/base/tables';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { HallMallRow } from '../../shop/purchase';

/** No pack brings a better cannon. */
const BEST_GIFT_CANNON = 5000;

/** Offers the next cannon. `call` runs when the offer closes, or at once if there is none. */
export async function openBatteryGiftLayer(call?: () => void) {
  if (PlayerData.getUnLockedCannon() >= BEST_GIFT_CANNON) return call?.();
  const mallJson = await getJsonByFileName<Record<string, HallMallRow>>('hall_mall');
  const batteryJson = await getJsonByFileName('recharge_cannongift');
  PopLayerManager.popView(ViewConstantVals.BatteryGiftLayer, { mallJson, batteryJson, call });
}
