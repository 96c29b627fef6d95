/*
 * Looks up the monthly card's row in the mall table and hands it to the pop-up as its data;
 * without the table or the row, nothing opens.
 */
import { getJsonByFileName } from '#core/base/tables';
import { PACK } from '#core/items/ids';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { HallMallRow } from '../purchase';

/** Opens the monthly card, if it is sold. */
export async function shopVipGiftLayer() {
  const mall = await getJsonByFileName<Record<string, HallMallRow>>('hall_mall');
  const card = mall?.[PACK.monthlyCard];
  if (card) PopLayerManager.popView(ViewConstantVals.VipGiftLayer, card);
}
