import type { Species } from '../species';

export const species = {
  type: 5,
  look: { skin: 'turtle', size: 118, pace: 0.8 },
  pays: '25: 1 2 4 13 14 15, 30: 3 9 10 11 12',
  rank: '17',
  comes: 'always',
  layer: 'small',
  isUpright: '3 13 14 15',
  ownLook: '3 4 13 14 15',
  hasSmallBadge: true,
  dies: 'hurrying',
  knockedBack: '100 C: 1 2 4, 100 FA: 3 13 14 15',
  cry: 'deadfish_2',
  bursts: 1,
  burstsAgain: 1,
} satisfies Species;
