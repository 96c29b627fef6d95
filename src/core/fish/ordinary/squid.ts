import type { Species } from '../species';

export const species = {
  type: 22,
  look: { skin: 'squid', size: 86 },
  pays: '12',
  rank: '11',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3 4 13 14 15',
  dies: 'hurrying',
  knockedBack: '70 FA: 1 2 4, 30 FA: 3 13, 50 FA: 14 15',
  cry: 'deadfish_18',
  bursts: 0,
} satisfies Species;
