// The record of the goblin, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 209,
  look: { skin: 'goblin', size: 205, glow: '255,196,60' },
  pays: '30-50: 15',
  rank: '33: 15',
  isUpright: true,
  ownLook: true,
  comes: 'along',
  tide: 'stays',
  cry: 'explosion',
  loot: { share: 0.5, inPrize: true }, // from his prize pool
} satisfies Species;
