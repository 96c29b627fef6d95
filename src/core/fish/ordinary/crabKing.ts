import type { Species } from '../species';

export const species = {
  type: 58,
  look: { skin: 'crabFace', size: 310, glow: '255,196,60', pace: 0.6 },
  pays: '400: 2',
  rank: '32: 2',
  layer: 'small',
  isUpright: true,
  ownLook: true,
  isMighty: true,
  isWanted: true,
  hasName: '2: 2, 1: 13 14 15',
  dies: 'hurrying',
  knockedBack: '70 CA: 1 2 4',
  cry: 'deadfish_gold_9',
  bursts: [3, 3, 0],
} satisfies Species;
