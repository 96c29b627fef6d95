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
  // after each multiple, at least three factors pay what he promises: a low one is followed by great ones
  wheels: [
    [100, 150, 200, 250],
    [1.2, 1.5, 1.8, 2, 2.5, 3, 3.5, 4, 5],
  ],
  hasBanner: true,
  isMighty: true,
  isWanted: true,
  badge: 'blue',
  cry: 'ma_bd',
  sounds: 'Captain_awards explosion',
} satisfies Species;
