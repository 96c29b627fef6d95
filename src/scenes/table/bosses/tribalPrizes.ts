// What the bosses of the tribal war have in common at the end of their games: the great sum, with the warheads that they drop.
import { ITEM } from '#core/items/ids';
import type { Prize } from '../effects/Prize';
import { winWithWarheads } from './winWithWarheads';

/** Shows the gold at that path, and the warheads beside it. */
export const tribalSum = (path: string) => (prize: Prize) => {
  const warheads = prize.fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);
  return winWithWarheads(prize, warheads, path);
};
