import { getJsonByFileName } from '#core/base/tables';
import { ask } from '#core/net/requests';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';

/** Opens the daily gifts; `jump` is for who comes for what is free. */
export async function openDailyGiftLayer(jump = false) {
  const tables = Promise.all(['recharge_daygift', 'hall_mall'].map((name) => getJsonByFileName(name)));
  const data = await ask(ClientCmd.CHARGE_DAYGIFT_INFO_REQ);
  await tables; // the window would be empty without them
  if (data) PopLayerManager.popView(ViewConstantVals.DailyGiftLayer, { data, jump });
}
