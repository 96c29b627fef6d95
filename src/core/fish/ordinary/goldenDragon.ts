import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 203,
  look: { skin: 'dragon', size: 238, glow: '255,196,60', pace: 0.7 },
  pays: '250: 1 2 4 12 13 14 15',
  rank: '29: 1 12 14 15, 30: 2 4 13',
  isUpright: '14 15',
  ownLook: '4 14 15',
  shakes: true,
  hasName: '1: 1 2 13 14 15, 4: 4',
  dies: 'spinning',
  knockedBack: '100 FA: 1 2 4 13 14 15',
  cry: 'deadfish_gold_9',
  bursts: [3, 0, 3],
} satisfies Species;
