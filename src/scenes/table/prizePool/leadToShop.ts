// After a newcomer's first draw, the tour leads him to the shop, where he spends his prize.

import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { showGiftShopLayer } from '#features/exchange/giftShop/openGiftShop';
import { guideEventClose, guideEventTrigger, sendOpenTask } from '#features/guide/guideEvents';

/** Where the tour stands after the first draw. */
const DREW_STEP = 16;
/** The step that points at the shop. */
const SHOP_STEP = 22;
/** The shop's own tour, which is still to come for who has never been there. */
const SHOP_GUIDE = 10001;

export function leadToShop() {
  if (!PlayerData.checkGuideById(DREW_STEP)) return;
  const goOn = () => void sendOpenTask('XS_10003', DREW_STEP);
  if (!PlayerData.checkModuleGuideById(SHOP_GUIDE)) return goOn();
  const goFunc = async () => {
    guideEventClose(SHOP_STEP);
    await showGiftShopLayer();
    await PopLayerManager.gone(ViewConstantVals.GiftShopLayer);
    goOn();
  };
  const jumpFunc = () => {
    guideEventClose(SHOP_STEP);
    goOn();
  };
  guideEventTrigger({ id: SHOP_STEP, goFunc, jumpFunc });
}
