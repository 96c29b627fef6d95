// What client and server both know of the golden flowers.
import type { Species } from '../../../fish/species';

export const small = {
  type: 207,
  hands: [1, 3], // anything up to a straight
  look: { skin: 'tropicalFish', size: 108, hue: 100, saturation: 1.2, glow: '255,196,60', carries: 'hibiscus' },
  pays: '1: 15',
  rank: '31: 15',
  comes: 'along',
  knockedBack: '100 FA: 15',
  cry: 'ubomb',
} satisfies Species;

export const big = {
  type: 208,
  hands: [4, 6],
  look: { skin: 'tropicalFish', size: 162, gold: true, glow: '255,196,60', carries: 'hibiscus', pace: 0.7 },
  pays: '1: 15',
  rank: '32: 15',
  comes: 'along',
  knockedBack: '100 FA: 15',
  cry: 'ubomb',
} satisfies Species;
