import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 51,
  look: { skin: 'turtleGold', size: 164, glow: '255,196,60', pace: 0.7 },
  pays: '60: 1 2 4 12 13 14 15, 120: 3 9 10 11',
  rank: '22: 1 2 4 12 13 14 15, 23: 3 9 10 11',
  isUpright: '3 14 15',
  ownLook: '3 4 13 14 15',
  isMighty: true,
  dies: 'spinning',
  knockedBack: '50 F: 3',
  bursts: 2,
  burstsAgain: 2,
} satisfies Species;
