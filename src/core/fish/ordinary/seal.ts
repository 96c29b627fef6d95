import type { Species } from '../species';

export const species = {
  type: 7,
  look: { skin: 'seal', size: 124 },
  pays: '30: 1 2 4 13 14 15, 40: 3 9 10 11 12',
  rank: '18',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3 4 13 14 15',
  hasSmallBadge: true,
  isTarget: '1 2 3 4 13 14 15',
  dies: 'spinning',
  knockedBack: '100 C: 1 2, 100 F: 3 4 13 14 15',
  cry: '6',
  bursts: [2, 1, 2],
  burstsAgain: 1,
} satisfies Species;
