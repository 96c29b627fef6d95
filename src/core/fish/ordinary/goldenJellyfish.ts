import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 66,
  look: { skin: 'jellyfishGold', size: 152, glow: '255,196,60', pace: 0.6 },
  pays: '80: 3 9 10 11',
  rank: '21: 3 9 10 11',
  layer: 'small: 3',
  ownLook: '3',
  isMighty: true,
  dies: 'rolling',
  knockedBack: '50 FA: 3',
  cry: 'deadfish_18',
  bursts: 2,
} satisfies Species;
