import type { Species } from '../species';

export const species = {
  type: 18,
  look: { skin: 'dolphin', size: 138, pace: 1.1 },
  pays: '35: 1 2 4 12 13 14 15, 45: 3 9 10 11',
  rank: '19',
  comes: 'always',
  layer: 'small',
  isUpright: '3 13 14 15',
  ownLook: '3 4 13 14 15',
  hasSmallBadge: true,
  isTarget: '1 2 3 4 13 14 15',
  dies: 'spinning',
  knockedBack: '100 C: 1 2, 100 F: 3 4 13 14 15',
  cry: 'deadfish_100',
  bursts: [2, 1, 2],
  burstsAgain: 1,
} satisfies Species;
