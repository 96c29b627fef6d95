import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 32,
  look: { skin: 'spoutingWhaleGold', size: 238, glow: '255,196,60', pace: 0.6 },
  pays: '200: 1 2 4 12 13 14 15, 250: 3 9 10',
  rank: '28: 1 9 10 12 13 14 15, 29: 2 3 4',
  isUpright: '13 14 15',
  ownLook: '3 4 13 14 15',
  isMighty: true,
  hasName: '1: 1 2 4 9 10 12 13 14 15, 3: 3',
  dies: 'rollingSlowly: 1 2 3 4 9 10 12 14 15, tossing: 13',
  knockedBack: '100 F: 1 2 4, 50 F: 3',
  cry: 'deadfish_gold_1',
  bursts: 3,
} satisfies Species;
