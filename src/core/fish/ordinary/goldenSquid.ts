import type { Species } from '../species';

export const species = {
  type: 19,
  look: { skin: 'squidGold', size: 182, glow: '255,196,60', pace: 0.8 },
  pays: '100-250: 2, 175: 3',
  rank: '27: 2, 26: 3',
  comes: 'always',
  layer: 'large',
  isUpright: true,
  ownLook: '3',
  isGolden: true,
  isMighty: true,
  hasName: true,
  isTarget: true,
  knockedBack: '30 FA: 3',
  cry: 'deadfish_gold_8',
  bursts: [3, 3, 2],
} satisfies Species;
