import type { Species } from '../species';

export const species = {
  type: 87,
  look: { skin: 'fishGreen', size: 36, pace: 1.3 },
  pays: '2',
  rank: '1',
  comes: 'always',
  layer: 'small',
  ownLook: '4',
  dies: 'rolling',
  knockedBack: '70 C: 1 2 4, 20 C: 13, 50 C: 14 15',
  bursts: 0,
} satisfies Species;
