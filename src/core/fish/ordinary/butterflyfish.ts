import type { Species } from '../species';

export const species = {
  type: 82,
  look: { skin: 'butterflyfish', size: 54, pace: 1.2 },
  pays: '5',
  rank: '5',
  comes: 'always',
  layer: 'small',
  ownLook: '4',
  dies: 'hurrying',
  knockedBack: '50 FA: 1 2 4 14 15, 30 FA: 13',
  bursts: 0,
} satisfies Species;
