// The shop's own packs: the first charge, the monthly card and the lucky star.
import { ConstantVals } from '#core/base/ConstantVals';
import { ITEM } from '#core/items/ids';
import { tell } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { bus } from '#engine/events';
import { TAKE_DAILY_AWARD } from './nobleAward';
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
    seen: () => tell(ClientCmd.SPECIAL_ITEM_HANDLE, { itemId: ITEM.nobleCard, type: TAKE_DAILY_AWARD }),
  },
  LB_03: { changes: () => ({ luckyTime: 0 }) },
};
