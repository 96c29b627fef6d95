// Packs that pay out step by step: their pages show at once that they have been bought.
import { ConstantVals } from '#core/base/ConstantVals';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { bus } from '#engine/events';
import type { Sale, Sales } from '../shop/settledPurchase';

declare module '#engine/events' {
  interface Payloads {
    GROWTHPACK_PAY_OK: [];
    INVESTMENT_PAY_OK: [];
  }
}

const investment: Sale = { delivered: () => bus.emit(ConstantVals.INVESTMENT_PAY_OK) };

export const purchases: Sales = {
  CZ_01: {
    delivered: () => bus.emit(ConstantVals.GROWTHPACK_PAY_OK),
    // if the player has the growth pack already, it brings something else, which is shown
    isShown: ({ showItem }) => !!showItem?.toolItem.length,
  },
  CZ_02: investment,
  CZ_03: investment,
  // great stages of the growth pack lead to the packs with cannons
  ZP_: { closes: [ViewConstantVals.valuePacksLayer] },
};
