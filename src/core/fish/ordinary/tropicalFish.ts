import type { Species } from '../species';

export const species = {
  type: 4,
  look: { skin: 'tropicalFishViolet', size: 64 },
  pays: '7',
  rank: '7',
  comes: 'always',
  layer: 'small',
  dies: 'rolling',
  knockedBack: '70 C: 1 2 4, 30 C: 13, 50 C: 14 15',
  cry: 'deadfish_1',
  bursts: 0,
} satisfies Species;
