import type { Species } from '../species';

export const species = {
  type: 203,
  look: { skin: 'dragon', size: 238, glow: '255,196,60', pace: 0.7 },
  pays: '250: 1 2 4 12 13 14 15',
  rank: '29: 1 12 14 15, 30: 2 4 13',
  comes: 'always',
  layer: 'small',
  isUpright: '14 15',
  ownLook: '4 14 15',
  isGolden: true,
  shakes: true,
  hasName: '1 2 4 13 14 15',
  isTarget: true,
  dies: 'spinning',
  knockedBack: '100 FA: 1 2 4 13 14 15',
  cry: 'deadfish_gold_9',
  bursts: [3, 0, 3],
} satisfies Species;
