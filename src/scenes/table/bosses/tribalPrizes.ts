// What the bosses of the tribal war have in common at the end of their games: the great sum, after which the warheads go home.
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { flyHome } from '../effects/dropFlights';
import type { Prize } from '../effects/Prize';
import { FishUtil } from '../sea/FishUtil';
import { greatWin } from './GreatWin';

/** Distance between two kinds of items. */
const APART = 70;
/** How far they begin above the gold. */
const ABOVE = 70;
/** Seconds from one kind to the next, so that each keeps its own number until it lands. */
const FOLLOWS = 0.35;

/**
 * Shows the gold at that path. The winner has seen his warheads in the game: they drop into his cannon while the sum fades, and are not
 * told again.
 */
export const tribalSum = (path: string) => async (prize: Prize) => {
  await greatWin(prize, path);
  const { fish, hub, seat } = prize;
  const things = fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);
  const home = TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId));
  for (const [i, { id, count }] of things.entries()) {
    const from = { x: seat.x + (i - (things.length - 1) / 2) * APART, y: seat.y + ABOVE };
    flyHome(hub, id, from, home, count, i * FOLLOWS);
  }
};
