import type { Species } from '../species';

export const species = {
  type: 77,
  look: { skin: 'abyssCrab', size: 280, glow: '190,120,255', pace: 0.6 },
  pays: '500: 4',
  rank: '32: 4',
  isUpright: true,
  ownLook: true,
  isMighty: true,
  isWanted: true,
  hasName: '4: 4',
  dies: 'spinning',
  cry: 'deadfish_gold_9',
} satisfies Species;
