import type { Species } from '../species';

export const species = {
  type: 48,
  look: { skin: 'blowfishGold', size: 144, glow: '255,196,60', pace: 0.7 },
  pays: '50: 3 9 10 11',
  rank: '20: 3 9 10 11',
  comes: 'always',
  layer: 'small',
  isUpright: true,
  ownLook: '3',
  isGolden: true,
  isMighty: true,
  hasName: true,
  isTarget: true,
  dies: 'spinning',
  knockedBack: '50 F: 3',
  bursts: 2,
} satisfies Species;
