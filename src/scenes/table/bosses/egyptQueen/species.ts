// The record of the Egyptian queen, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 804,
  look: { skin: 'egyptQueen', size: 330, glow: '255,196,60', pace: 0.5 },
  pays: '2000-9000: 13',
  rank: '39: 13',
  isUpright: true,
  looksOneWay: true,
  ownLook: true,
  entrance: 5,
  clears: 2.8,
  sea: { background: 'queen', code: 3, isTimed: true, isVeiled: true },
  isCounted: true,
  tide: 'stays',
  cry: 'explosion',
  bursts: 3,
  badge: 'red',
  prize: 'sunWheel',
} satisfies Species;
