import type { Species } from '../species';

export const species = {
  type: 28,
  look: { skin: 'shrimp', size: 66, pace: 1.3 },
  pays: '8',
  rank: '8',
  comes: 'always',
  layer: 'small',
  isUpright: '3',
  ownLook: '3 4',
  dies: 'rolling',
  knockedBack: '50 C: 1 2 14 15, 30 F: 3, 50 F: 4, 30 C: 13',
  cry: 'deadfish_18',
  bursts: 0,
} satisfies Species;
