import type { Species } from '../species';

export const species = {
  type: 12,
  look: { skin: 'jellyfish', size: 68, pace: 0.8 },
  pays: '9',
  rank: '9',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3',
  dies: 'hurrying',
  knockedBack: '50 F: 1 2 3 4 13, 70 F: 14 15',
  cry: 'deadfish_3',
  bursts: 0,
} satisfies Species;
