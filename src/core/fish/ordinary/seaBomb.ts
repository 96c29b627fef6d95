import type { Species } from '../species';

export const species = {
  type: 53,
  look: { skin: 'blowfishRage', size: 126, glow: '255,90,70', carries: 'bomb' },
  pays: '0: 1 2 4 11 12 13',
  rank: '35: 1 13, 37: 2, 38: 4, 32: 11 12',
  comes: 'along',
  isUpright: true,
  shakes: true,
  banner: '320',
  dies: 'hurrying',
  cry: 'explosion',
} satisfies Species;
