// The record of the two-headed dragon, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 802,
  look: { skin: 'twoHeadedDragon', size: 360, glow: '255,90,70', pace: 0.5 },
  pays: '5000: 12',
  rank: '34: 12',
  isUpright: true,
  ownLook: true,
  isAwarded: true,
  clears: true,
  isCounted: true,
  tide: 'stays',
  isUnfrozen: true,
  isMighty: true,
  isWanted: true,
  cry: 'deadfish_5',
  loot: { of: 'warheads', share: 0.3, kinds: 3 },
} satisfies Species;
