import type { Species } from '../species';

export const species = {
  type: 2,
  look: { skin: 'blowfish', size: 76, pace: 0.8 },
  pays: '10',
  rank: '10',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3 4',
  dies: 'rolling',
  paysLate: '3',
  knockedBack: '50 FA: 1 2 4 14 15, 40 FA: 3 13',
  cry: 'deadfish_5',
  bursts: 0,
} satisfies Species;
