// The record of the queen of the abyss, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 801,
  look: { skin: 'abyssQueen', size: 270, glow: '190,120,255', pace: 0.4 },
  pays: '1000: 12',
  rank: '33: 12',
  isUpright: true,
  ownLook: true,
  isAwarded: true,
  tide: 'stays',
  isMighty: true,
  dies: 'hurrying',
  isWanted: true,
  cry: 'deadfish_5',
  loot: { of: 'warheads', share: 0.3, kinds: 2 },
} satisfies Species;
