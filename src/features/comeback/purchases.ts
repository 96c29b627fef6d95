// The offers to returning players: their page shows what is left of them.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import type { Sales } from '../shop/settledPurchase';

declare module '#engine/events' {
  interface Payloads {
    OLDPLAYERCOMEBACK_PAYOK: [];
  }
}

export const purchases: Sales = {
  HG: { seen: () => bus.emit(ConstantVals.OLDPLAYERCOMEBACK_PAYOK) },
};
