import type { Species } from '../species';

export const species = {
  type: 66,
  look: { skin: 'jellyfishGold', size: 152, glow: '255,196,60', pace: 0.6 },
  pays: '80: 3 9 10 11',
  rank: '21: 3 9 10 11',
  comes: 'always',
  layer: 'small: 3',
  isUpright: true,
  ownLook: '3',
  isGolden: true,
  isMighty: true,
  hasName: true,
  isTarget: true,
  dies: 'rolling',
  knockedBack: '50 FA: 3',
  cry: 'deadfish_18',
  bursts: 2,
} satisfies Species;
