import type { Species } from '../species';

export const species = {
  type: 30,
  look: { skin: 'whaleFace', size: 310, glow: '150,230,255', pace: 0.5 },
  pays: '600: 2',
  rank: '33: 2',
  isUpright: true,
  ownLook: true,
  isMighty: true,
  isWanted: true,
  hasName: '2: 2',
  dies: 'hurrying',
  cry: 'deadfish_gold_9',
} satisfies Species;
