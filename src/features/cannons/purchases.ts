// Packs that bring a cannon: the player reads which one, and sees it unlocked when he has closed all that the purchase opens.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { bus } from '#engine/events';
import type { Paid, Sale, Sales } from '../shop/settledPurchase';
import { openBatteryGiftLayer } from './gift/openBatteryGiftLayer';

/** Players with this cannon or a higher one are not offered the next one. */
const BEST_GIFT_CANNON = 5000;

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
    seen: (paid) => {
      // before he sees it, the player is offered the next one
      if (PlayerData.getUnLockedCannon() < BEST_GIFT_CANNON) void openBatteryGiftLayer(() => showUnlock(paid));
      else showUnlock(paid);
    },
  },
};
