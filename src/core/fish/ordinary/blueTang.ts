import type { Species } from '../species';

export const species = {
  type: 86,
  look: { skin: 'tropicalFish', size: 50, pace: 1.2 },
  pays: '4',
  rank: '4',
  comes: 'always',
  layer: 'small',
  ownLook: '4',
  dies: 'rolling',
  knockedBack: '70 C: 1 2 4, 20 C: 13, 50 C: 14 15',
  bursts: 0,
} satisfies Species;
