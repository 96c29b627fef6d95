import type { Species } from '../species';

export const species = {
  type: 56,
  look: { skin: 'lionfish', size: 92, pace: 0.8 },
  pays: '18',
  rank: '13',
  comes: 'always',
  layer: 'small',
  isUpright: '3',
  ownLook: '3',
  dies: 'hurrying',
  knockedBack: '70 FA: 1 2 4 14 15, 50 FA: 3 13',
  cry: 'deadfish_19',
  bursts: 0,
} satisfies Species;
