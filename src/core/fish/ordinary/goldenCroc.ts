import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 27,
  look: { skin: 'crocodileGold', size: 196, glow: '255,196,60', pace: 0.7 },
  pays: '120: 1 2 4 12 13 14 15, 150: 3 9 10 11',
  rank: '25: 1 2 4 12 13 14 15, 24: 3 9 10 11',
  ownLook: '3 4 13 14 15',
  isMighty: true,
  dies: 'hurrying',
  knockedBack: '100 F: 1 2 3 4 13 14 15',
  cry: 'deadfish_gold_2',
  bursts: [3, 1, 0],
} satisfies Species;
