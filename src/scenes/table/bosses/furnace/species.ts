// What client and server both know of the treasure furnace.
import type { Species } from '../../../../core/fish/species';

export const species = {
  type: 44,
  look: { skin: 'furnace', size: 230, glow: '255,90,70', pace: 0.3 },
  pays: '600-1000: 2 3 4 11',
  rank: '38: 2, 34: 3, 39: 4, 33: 11',
  entrance: 2,
  isCounted: true,
  tide: 'stays',
  isUnfrozen: true,
  isMighty: true,
  isWanted: true,
  cry: 'deadfish_12',
  prize: 'heap',
} satisfies Species;
