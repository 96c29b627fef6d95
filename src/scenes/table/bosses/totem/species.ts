// The record of the totem, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 205,
  look: { skin: 'totem', size: 180, glow: '150,230,255', pace: 0.4 },
  pays: '1: 14',
  rank: '31: 14',
  isUpright: true,
  ownLook: true,
  comes: 'along',
  paysShots: 'hammer',
  banner: '480',
  cry: 'explosion',
  bursts: 3,
} satisfies Species;
