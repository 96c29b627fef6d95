import type { Species } from '../species';

export const species = {
  type: 15,
  look: { skin: 'crab', size: 98, pace: 1.2 },
  pays: '20',
  rank: '15',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3 4 13 14 15',
  hasSmallBadge: true,
  dies: 'hurrying',
  knockedBack: '50 C: 1 2 4, 60 F: 3 13 14 15',
  cry: 'deadfish_5',
  bursts: [1, 0, 0],
  burstsAgain: 1,
} satisfies Species;
