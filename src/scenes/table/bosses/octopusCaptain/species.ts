// The record of the octopus captain, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 26,
  look: { skin: 'octopusCaptain', size: 236, glow: '255,196,60', pace: 0.7 },
  pays: '300-500: 1 2 13',
  rank: '36: 1 13, 41: 2',
  layer: 'large',
  isUpright: true,
  comes: 'along',
  tide: 'stays',
  wheels: [
    [50, 100, 150, 200, 250, 300, 350, 400, 450, 500, 550, 600, 650, 700, 800, 1000],
    [1, 1.2, 1.5, 1.8, 2, 2.5, 3, 3.5, 4, 5],
  ],
  banner: '320',
  isMighty: true,
  isWanted: true,
  cry: 'ma_bd',
  sounds: 'Captain_awards explosion',
} satisfies Species;
