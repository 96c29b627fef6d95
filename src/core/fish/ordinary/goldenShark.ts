import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 23,
  look: { skin: 'sharkFaceGold', size: 200, glow: '255,196,60', pace: 0.8 },
  pays: '100',
  rank: '24: 1 2 4 12 13 14 15, 22: 3 9 10 11',
  ownLook: '3 4 13 14 15',
  isMighty: true,
  dies: 'spinning',
  knockedBack: '100 F: 1 2 3 4 13 14 15',
  cry: 'deadfish_gold_7',
  bursts: [2, 1, 0],
} satisfies Species;
