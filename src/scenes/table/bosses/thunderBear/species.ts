// The record of the thunder bear, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 806,
  look: { skin: 'thunderBear', size: 300, glow: '150,230,255', pace: 0.4 },
  pays: '800-1500: 14',
  rank: '33: 14',
  isUpright: true,
  ownLook: true,
  entrance: 2,
  isCounted: true,
  tide: 'stays',
  isEvasive: true,
  badge: 'ice',
  cry: 'explosion',
  bursts: 3,
  loot: { of: 'points', share: 0.1 },
  robotPlays: [14_000],
  sounds:
    'ice/LightingBear806_Appear ice/LightingBear806_BGM ice/LightingBear806_die ice/LightingBear806_leave ice/LightingBear806_roar',
} satisfies Species;
