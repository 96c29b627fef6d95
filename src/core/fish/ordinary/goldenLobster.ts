import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 200,
  look: { skin: 'lobsterGold', size: 140, glow: '255,196,60', pace: 0.8 },
  pays: '50: 1 2 4 12 13 14 15',
  rank: '21: 1 2 4 12 13 14 15',
  ownLook: '4 13 14 15',
  shakes: true,
  hasName: '1: 1 2 4 13 14 15',
  dies: 'spinning',
  knockedBack: '100 F: 1 2 4 13 14 15',
  cry: 'deadfish_gold_10',
  bursts: 2,
} satisfies Species;
