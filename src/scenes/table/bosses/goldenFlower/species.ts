// The records of both golden flowers, for client and server.
import type { Species } from '#core/fish/species';

export const small = {
  type: 207,
  hands: [1, 3], // a straight at most
  look: { skin: 'goldenFlower', size: 156, glow: '255,196,60' },
  pays: '1: 15',
  rank: '31: 15',
  isUpright: true,
  ownLook: true,
  comes: 'along',
  knockedBack: '100 FA: 15',
  cry: 'explosion',
} satisfies Species;

export const big = {
  type: 208,
  hands: [4, 6],
  look: { skin: 'goldenFlowerGold', size: 236, glow: '255,196,60', pace: 0.7 },
  pays: '1: 15',
  rank: '32: 15',
  isUpright: true,
  ownLook: true,
  comes: 'along',
  knockedBack: '100 FA: 15',
  cry: 'explosion',
} satisfies Species;
