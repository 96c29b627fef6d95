import type { Species } from '../species';

export const species = {
  type: 70,
  look: { skin: 'thunderDragon', size: 236, glow: '150,230,255', charge: '120,215,255', pace: 0.8 },
  pays: '300-500: 1 2 4 9 10 11 12 13',
  rank: '34: 1 13, 36: 2, 37: 4, 35: 9 10, 31: 11 12',
  comes: 'along',
  layer: 'small',
  ownLook: '13',
  isMighty: true,
  banner: '320',
  cry: 'deadfish_8',
  bursts: [3, 3, 0],
} satisfies Species;
