// Packs that bring a cannon: the player reads which one, and sees it unlocked when he has closed all that the purchase opens.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import { bus } from '#engine/events';
import type { Paid, Sale, Sales } from '../shop/settledPurchase';
import { openBatteryGiftLayer } from './gift/openBatteryGiftLayer';

/** Whether the purchase brings a new cannon. If the player has a better one, it brings other items instead. */
const unlocks = ({ unlockedCannon, cannonTransItems }: Paid) => !!unlockedCannon && !cannonTransItems.length;

/** Tells the player which cannon has come with the purchase, or which items in its place. */
function cannonMessage({ unlockedCannon, cannonTransItems }: Paid) {
  if (!unlockedCannon) return undefined;
  const instead = cannonTransItems
    .map(({ id, count }) => Language.lang('shop_counted', '', [count, PackManager.getItemName(id)]))
    .join(',');
  return Language.lang(instead ? 'payOk_des2' : 'payOk_des1', '', [unlockedCannon, instead]);
}

function showUnlock(paid: Paid) {
  if (unlocks(paid)) bus.emit(ConstantVals.PLAY_UNLOCK_CANNON);
}

const cannonPack: Sale = {
  changes: (paid) => (unlocks(paid) ? { unlockedCannon: paid.unlockedCannon } : {}),
  message: cannonMessage,
  seen: showUnlock,
};

export const purchases: Sales = {
  SC_02: cannonPack,
  ZP_: {
    ...cannonPack,
    seen: (paid) => void openBatteryGiftLayer(() => showUnlock(paid)), // before he sees it, he is offered the next one
  },
};
