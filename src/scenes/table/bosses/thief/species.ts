// The record of the thief, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 805,
  look: { skin: 'thief', size: 215, glow: '255,196,60' },
  pays: '200-400: 13',
  rank: '29: 13',
  isUpright: true,
  ownLook: true,
  comes: 'along',
  tide: 'stays',
  cry: 'explosion',
  bursts: 3,
  badge: 'violet',
  prize: 'coins',
} satisfies Species;
