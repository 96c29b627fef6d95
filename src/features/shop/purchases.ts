// The shop's own packs: the first charge, the monthly card and the lucky star.
import { ConstantVals } from '#core/base/ConstantVals';
import { PlayerData } from '#core/player/PlayerData';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import { takeDailyAward } from './nobleAward';
import type { Sales } from './settledPurchase';

/** Days that the monthly card adds. */
const CARD_DAYS = 30;

/** The days that are left with one card more. Of a first card, the day of the purchase isn't counted. */
const withCard = (left = 0) => (left ? left + CARD_DAYS : CARD_DAYS - 1);

export const purchases: Sales = {
  SC_: { closes: [ViewConstantVals.firstChargeLayer], changes: () => ({ IsFirstRecharge: true }) },
  LB_02: {
    closes: [ViewConstantVals.VipGiftLayer],
    changes: () => ({ timeOfNoble: withCard(PlayerData.getTimeOfNoble()) }),
    delivered: () => bus.emit(ConstantVals.REFRESH_AUTOFIRE), // the card lifts its limit
    seen: () => void takeDailyAward(),
  },
  LB_03: { changes: () => ({ luckyTime: 0 }) },
};
