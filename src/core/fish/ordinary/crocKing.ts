import type { Species } from '../species';

export const species = {
  type: 40,
  look: { skin: 'crocodileKing', size: 300, glow: '190,120,255', pace: 0.6 },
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
