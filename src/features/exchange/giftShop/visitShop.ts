// A detour of the newcomers' tour: after his first draw, a player is led to the shop, where he can spend what he has won.

import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { guideEventClose, guideEventTrigger } from '../../guide/guideEvents';
import { showGiftShopLayer } from './openGiftShop';

/** The step that points at the shop. */
const SHOP_STEP = 22;
/** The shop's own tour, which is still to come for who has never been there. */
const SHOP_GUIDE = 10001;

/** Done once he is back, or doesn't want to go. */
export const visitShop = () =>
  new Promise<void>((done) => {
    if (!PlayerData.checkModuleGuideById(SHOP_GUIDE)) return done();
    const goFunc = async () => {
      guideEventClose(SHOP_STEP);
      await showGiftShopLayer();
      await PopLayerManager.gone(ViewConstantVals.GiftShopLayer);
      done();
    };
    const jumpFunc = () => {
      guideEventClose(SHOP_STEP);
      done();
    };
    guideEventTrigger({ id: SHOP_STEP, goFunc, jumpFunc });
  });
