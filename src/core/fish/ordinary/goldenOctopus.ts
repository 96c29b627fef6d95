import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 52,
  look: { skin: 'octopusGold', size: 184, glow: '255,196,60', pace: 0.7 },
  pays: '150: 1 2 4 12 13 14 15, 160: 3 9 10 11',
  rank: '26: 1 2 4 12 13 14 15, 25: 3 9 10 11',
  ownLook: '3 4 13 14 15',
  isMighty: true,
  dies: 'spinning',
  knockedBack: '50 F: 3',
  bursts: [2, 3, 2],
  burstsAgain: 2,
} satisfies Species;
