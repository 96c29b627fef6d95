// The record of the tribal chief, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 809,
  look: { skin: 'chief', size: 290, glow: '255,196,60', pace: 0.4 },
  pays: '3000-5000: 15',
  rank: '35: 15',
  isUpright: true,
  looksOneWay: true,
  ownLook: true,
  clears: true,
  sea: { background: 'chief', code: 5, isSwept: true },
  isCounted: true,
  tide: 'stays',
  cry: 'explosion',
  badge: 'red',
  loot: { of: 'warheads', share: 0.1, kinds: 4, inPrize: true },
  sounds: 'ForestLeader809_BGM',
} satisfies Species;
