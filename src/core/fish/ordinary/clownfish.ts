import type { Species } from '../species';

export const species = {
  type: 85,
  look: { skin: 'clownfish', size: 50, pace: 1.2 },
  pays: '3',
  rank: '3',
  comes: 'always',
  layer: 'small',
  dies: 'rolling',
  knockedBack: '70 FA: 1 2 4 14, 50 FA: 13 15',
  bursts: 0,
} satisfies Species;
