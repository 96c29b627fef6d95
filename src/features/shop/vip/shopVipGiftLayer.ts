import { getJsonByFileName } from '#core/base/tables';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { HallMallRow } from '../purchase';

const MONTHLY_CARD = 'LB_02';

/** Opens the monthly card, if it is sold. */
export async function shopVipGiftLayer() {
  const mall = await getJsonByFileName<Record<string, HallMallRow>>('hall_mall');
  if (mall?.[MONTHLY_CARD]) PopLayerManager.popView(ViewConstantVals.VipGiftLayer, mall[MONTHLY_CARD]);
}
