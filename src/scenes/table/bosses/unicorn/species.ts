// The record of the unicorn, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 65,
  look: { skin: 'unicorn', size: 260, glow: '190,120,255', pace: 0.5 },
  pays: '500-1000: 2 3 4 11',
  rank: '40: 2, 36: 3, 41: 4, 35: 11',
  isUpright: true,
  entrance: 2.9,
  isCounted: true,
  tide: 'stays',
  isUnfrozen: true,
  wheels: [
    [50, 100],
    [5, 6, 7, 8, 9, 10, 12, 15, 18, 20],
  ],
  isMighty: true,
  isWanted: true,
  sounds: 'unicorn_dies unicorn_taunts unicorn_rolls bgm_unicorn CoinLightMove CoinLightMove_o explosion',
} satisfies Species;
