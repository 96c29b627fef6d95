// The great win at the end of a boss's game: its figure, light, and the sum that counts up over all the table.

import { BulletPause } from '../../../core/popups/BulletPause';
import type { Item } from '../../../engine/node';
import type { BigWinLook } from '../../../ui/table';
import type { Prize } from '../effects/prizeRoad';
import { greatSum } from '../effects/winnings';
import { madeOf } from '../sea/caught';

/** Seconds: until the whole sum is there, and for which it is seen. */
export const COUNTS = 2;
const STAYS = 4.2;

export class GreatWin extends BulletPause {
  readonly figure!: () => Item;

  /** Counts up to the gold that was won, and goes on when it has been seen. */
  async show({ fish, hub }: Prize, look?: Pick<BigWinLook, 'below'>, stays = hub.pause(STAYS)) {
    this.node.put(greatSum(fish.fishScore, { seconds: COUNTS, above: this.figure(), ...look }));
    await stays;
  }
}

/** The sum, and below it how it has come about. Goes on when it has been seen. */
export async function greatWin(prize: Prize, path = `game/great_win/${prize.fish.fishType}`) {
  const win = await prize.open(path, GreatWin);
  await win?.show(prize, { below: madeOf(prize.fish) });
}
