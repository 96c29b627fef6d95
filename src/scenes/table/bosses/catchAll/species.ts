// The record of the fish that takes all others of its kind along, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 1,
  look: { skin: 'catchAll', size: 220, glow: '150,230,255', pace: 0, holds: 15 },
  pays: '100-500: 1 2 4 9 10 11 12 13 14 15',
  rank: '33: 1 13, 35: 2, 36: 4, 34: 9 10, 30: 11 12, 1: 14 15',
  layer: 'small',
  isUpright: true,
  ownLook: '13',
  burstsAgain: 2,
  comes: 'along',
  banner: '320',
  isMighty: true,
  dies: 'rolling',
  cry: 'deadfish_18',
  isChained: true,
} satisfies Species;
