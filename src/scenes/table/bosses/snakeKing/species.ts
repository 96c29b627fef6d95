// The record of the snake king, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 803,
  look: { skin: 'snakeKing', size: 290, glow: '255,196,60', pace: 0.5 },
  pays: '1000-5000: 13',
  rank: '38: 13',
  isUpright: true,
  ownLook: true,
  entrance: 2,
  isCounted: true,
  tide: 'stays',
  isUnfrozen: true,
  shield: { layers: 2, pays: [100, 1300] },
  wheels: [
    [50, 80, 100, 120, 160, 200, 300, 400],
    Array.from({ length: 50 }, (_, i) => (i + 10) / 10), // steps of 0.1 from 1 to 5.9
  ],
  cry: 'explosion',
  bursts: 3,
  badge: 'gold',
} satisfies Species;
