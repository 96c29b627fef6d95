import type { Species } from '../species';

export const species = {
  type: 200,
  look: { skin: 'lobsterGold', size: 140, glow: '255,196,60', pace: 0.8 },
  pays: '50: 1 2 4 12 13 14 15',
  rank: '21: 1 2 4 12 13 14 15',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '4 13 14 15',
  isGolden: true,
  shakes: true,
  hasName: '1 2 4 13 14 15',
  isTarget: true,
  dies: 'spinning',
  knockedBack: '100 F: 1 2 4 13 14 15',
  cry: 'deadfish_gold_10',
  bursts: 2,
} satisfies Species;
