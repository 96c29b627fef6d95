import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 201,
  look: { skin: 'tropicalFishGold', size: 124, glow: '255,196,60' },
  pays: '40: 1 2 4 12 13 14 15',
  rank: '20: 1 2 4 12 13 14 15',
  isUpright: '13 14 15',
  ownLook: '4 13 14 15',
  shakes: true,
  hasName: '1: 1 2 13 14 15, 4: 4',
  dies: 'spinning',
  knockedBack: '100 F: 1 2 4 13 14 15',
  cry: 'deadfish_gold_4',
  bursts: 2,
} satisfies Species;
