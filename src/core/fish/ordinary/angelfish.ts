import type { Species } from '../species';

export const species = {
  type: 64,
  look: { skin: 'angelfish', size: 58, pace: 1.1 },
  pays: '6',
  rank: '6',
  comes: 'always',
  layer: 'small',
  ownLook: '4',
  dies: 'hurrying',
  knockedBack: '70 CA: 1 2 4, 50 FA: 13, 70 FA: 14 15',
  cry: 'deadfish_1',
  bursts: 0,
} satisfies Species;
