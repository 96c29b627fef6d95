import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 39,
  look: { skin: 'sealGold', size: 184, glow: '255,196,60', pace: 0.7 },
  pays: '175: 3, 100-250: 4 9 10 11',
  rank: '27: 3 4, 26: 9 10 11',
  layer: 'small: 3',
  ownLook: '3 4',
  isMighty: true,
  hasName: '3: 3, 4: 4 9 10 11',
  dies: 'spinning',
  knockedBack: '50 F: 3',
  cry: 'deadfish_5',
  bursts: [3, 2, 2],
} satisfies Species;
