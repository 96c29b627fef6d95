import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 31,
  look: { skin: 'crabGold', size: 190, glow: '255,196,60', pace: 0.8 },
  pays: '180: 1 2 4 12 13 14 15, 200: 3 9 10',
  rank: '27: 1 9 10 12 13 14 15, 28: 2 3 4',
  ownLook: '3 4 13 14 15',
  isMighty: true,
  hasName: '1: 1 2 9 10 12 13 14 15, 3: 3, 4: 4',
  dies: 'hurrying: 1 2 3 4 9 10 12 15, tossing: 13, melting: 14',
  knockedBack: '100 F: 1 2 4, 50 F: 3',
  cry: 'deadfish_gold_3',
  bursts: 3,
} satisfies Species;
