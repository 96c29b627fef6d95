// What client and server both know of the queen of the abyss.
import type { Species } from '../../../fish/species';

export const species = {
  type: 801,
  look: { skin: 'queen', size: 270, hue: 250, glow: '190,120,255', pace: 0.4 },
  pays: '1000: 12',
  rank: '33: 12',
  isUnannounced: true,
  isAwarded: true,
  tide: 'stays',
} satisfies Species;
