import type { Species } from '../species';

export const species = {
  type: 16,
  look: { skin: 'octopusKing', size: 290, glow: '255,196,60', pace: 0.7 },
  pays: '300: 1 13',
  rank: '32: 1 13',
  layer: 'small',
  isUpright: true,
  isMighty: true,
  isWanted: true,
  hasName: '1: 1 13',
  dies: 'hurrying',
  cry: 'deadfish_gold_9',
} satisfies Species;
