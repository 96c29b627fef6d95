import type { Species } from '../species';

export const species = {
  type: 204,
  look: { skin: 'fishGold', size: 118, glow: '255,196,60', carries: 'ticket' },
  pays: '1: 1 2 3 13 14 15',
  rank: '30: 1 2 3 14 15, 31: 13',
  comes: 'along',
  layer: 'small',
  isUpright: true,
  shakes: true,
  cry: 'explosion',
  bursts: 3,
} satisfies Species;
