import { getJsonByFileName } from '#core/base/tables';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { HallMallRow } from '../../shop/purchase';

/** Opens the offer for the next cannon; `call` runs when it closes. */
export async function openBatteryGiftLayer(call?: () => void) {
  const mallJson = await getJsonByFileName<Record<string, HallMallRow>>('hall_mall');
  const batteryJson = await getJsonByFileName('recharge_cannongift');
  PopLayerManager.popView(ViewConstantVals.BatteryGiftLayer, { mallJson, batteryJson, call });
}
