// The record of the orangutan, for client and server.
import type { Species } from '#core/fish/species';

export const species = {
  type: 808,
  look: { skin: 'orangutan', size: 270, glow: '255,196,60', pace: 0.4 },
  pays: '800-1500: 15',
  rank: '34: 15',
  isUpright: true,
  looksOneWay: true,
  ownLook: true,
  entrance: 2,
  isCounted: true,
  tide: 'stays',
  cry: 'explosion',
  badge: 'green',
  loot: { of: 'warheads', share: 0.1, kinds: 2, inPrize: true },
  sounds: 'ForestMonkey808_BGM',
} satisfies Species;
