import type { Species } from '../species';

export const species = {
  type: 57,
  look: { skin: 'lobster', size: 96 },
  pays: '20',
  rank: '14',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3',
  dies: 'hurrying',
  knockedBack: '70 FA: 1 2 4 14 15, 50 FA: 3 13',
  cry: 'deadfish_5',
  bursts: 0,
  burstsAgain: 1,
} satisfies Species;
