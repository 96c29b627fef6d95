import type { Species } from '../species';

export const species = {
  type: 41,
  look: { skin: 'sharkFace', size: 320, glow: '190,120,255', pace: 0.6 },
  pays: '600: 4 9 10',
  rank: '33: 4, 32: 9 10',
  isUpright: true,
  ownLook: '4',
  isMighty: true,
  isWanted: true,
  hasName: '4: 4',
  dies: 'hurrying',
  cry: 'deadfish_13',
} satisfies Species;
