import { GOLDEN } from '../golden';
import type { Species } from '../species';

export const species = {
  ...GOLDEN,
  type: 48,
  look: { skin: 'blowfishGold', size: 144, glow: '255,196,60', pace: 0.7 },
  pays: '50: 3 9 10 11',
  rank: '20: 3 9 10 11',
  ownLook: '3',
  isMighty: true,
  dies: 'spinning',
  knockedBack: '50 F: 3',
  bursts: 2,
} satisfies Species;
