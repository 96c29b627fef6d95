// The record of the snowman, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 807,
  look: { skin: 'snowman', size: 270, glow: '150,230,255', pace: 0.4 },
  pays: '3000-5000: 14',
  rank: '34: 14',
  isUpright: true,
  looksOneWay: true,
  ownLook: true,
  entrance: 2,
  clears: true,
  sea: { background: 'bg807', code: 4 },
  isCounted: true,
  tide: 'stays',
  isEvasive: true,
  cry: 'Snowman807_die',
  bursts: 3,
  badge: 'blue',
  loot: { of: 'points', share: 0.1 },
  robotPlays: [6000, 12_000],
  sounds: 'Snowman807_BGM Snowman807_die',
} satisfies Species;
