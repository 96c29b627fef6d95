import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 202,
  look: { skin: 'dolphinGold', size: 170, glow: '255,196,60' },
  pays: '80: 1 2 4 12 13 14 15',
  rank: '23: 1 2 4 12 13 14 15',
  isUpright: '13 14 15',
  ownLook: '4 13 14 15',
  shakes: true,
  hasName: '1: 1 2 4 13 14 15',
  dies: 'spinning',
  knockedBack: '100 F: 1 2 4 13 14 15',
  cry: 'deadfish_gold_5',
  bursts: [2, 1, 0],
} satisfies Species;
