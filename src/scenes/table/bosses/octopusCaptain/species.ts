// The record of the octopus captain, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 26,
  look: { skin: 'octopusCaptain', size: 236, glow: '255,196,60', pace: 0.7 },
  debut: 'march',
  pays: '300-500: 1 2 13',
  rank: '36: 1 13, 41: 2',
  layer: 'large',
  isUpright: true,
  isTall: true,
  finale: 'capsize',
  comes: 'along',
  tide: 'stays',
  // any factor can follow either multiple, and the best of both is exactly the most that he pays
  wheels: [
    [200, 250],
    [1.5, 1.8, 2],
  ],
  hasBanner: true,
  isMighty: true,
  isWanted: true,
  badge: 'blue',
  cry: 'ma_bd',
  sounds: 'Captain_awards explosion',
} satisfies Species;
