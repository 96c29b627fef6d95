import type { Species } from '../species';

export const species = {
  type: 61,
  look: { skin: 'lanternfish', size: 92, pace: 0.9 },
  pays: '18',
  rank: '12',
  comes: 'always',
  layer: 'small',
  isUpright: '3 13 14 15',
  ownLook: '3 13 14 15',
  dies: 'hurrying',
  knockedBack: '70 C: 1 2 4, 50 FA: 3 13, 70 FA: 14 15',
  cry: 'deadfish_2',
  bursts: 0,
  burstsAgain: 1,
} satisfies Species;
