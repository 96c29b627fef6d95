import type { Species } from '../species';

export const species = {
  type: 33,
  look: { skin: 'octopus', size: 108, glow: '255,196,60' },
  pays: '9-45',
  rank: '16',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3 13 14',
  hasSmallBadge: true,
  dies: 'hurrying',
  knockedBack: '70 F: 1 2 4 14 15, 50 F: 3 13',
  cry: 'FishDying12',
  bursts: 1,
} satisfies Species;
