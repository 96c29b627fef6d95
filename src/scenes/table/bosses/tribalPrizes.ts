// What the bosses of the tribal war have in common at the end of their games: the great sum, after which the warheads go home.
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { flyHome } from '../effects/dropFlights';
import { CENTRE } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import { FishUtil } from '../sea/FishUtil';
import { greatWin } from './GreatWin';
import { placeBeside } from './warheadShow';

/** Seconds from one kind to the next, so that each keeps its own number until it lands. */
const FOLLOWS = 0.35;

/** Shows the gold at that path, and the warheads beside it. From there, they fly to his cannon while the sum fades. */
export const tribalSum = (path: string) => async (prize: Prize) => {
  const { fish, hub } = prize;
  const warheads = fish.fishStateItem.dropItems.filter(({ id }) => id !== ITEM.gold);
  await greatWin(prize, path, undefined, undefined, warheads);
  const home = TableConfig.getChairPos(FishUtil.getRelativeChairId(fish.chairId));
  for (const [i, { id, count }] of warheads.entries()) {
    const { x, y } = placeBeside(i, warheads.length);
    flyHome(hub, id, { x: CENTRE.x + x, y: CENTRE.y + y }, home, count, (i + 1) * FOLLOWS);
  }
};
