import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 19,
  look: { skin: 'squidGold', size: 182, glow: '255,196,60', pace: 0.8 },
  pays: '100-250: 2, 175: 3',
  rank: '27: 2, 26: 3',
  layer: 'large',
  ownLook: '3',
  isMighty: true,
  hasName: '1: 1 2 12 13 14 15, 3: 3',
  knockedBack: '30 FA: 3',
  cry: 'deadfish_gold_8',
  bursts: [3, 3, 2],
} satisfies Species;
