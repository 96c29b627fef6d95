// The sum after a boss's prize game: it covers the table and counts up below the boss's figure.

import { BulletPause } from '../../../core/popups/BulletPause';
import { type Item, nodeOf } from '../../../engine/node';
import type { BigWinLook } from '../../../ui/table';
import type { Prize } from '../effects/prizeRoad';
import { greatSum } from '../effects/winnings';
import { carryOnSign } from '../resources/game/table/fishArt';
import { madeOf } from '../sea/caught';

/** Seconds in which the sum counts up, and for which the window stays in all. */
export const COUNTS = 2;
export const STAYS = 4.2;

export class GreatWin extends BulletPause {
  readonly figure!: () => Item;

  /** Counts up to the gold that was won. Resolves when the player has seen it. */
  async show({ fish, hub }: Prize, look?: Pick<BigWinLook, 'below'>, stays = hub.pause(STAYS)) {
    this.count(fish.chainScore ?? fish.fishScore, look, fish.inside);
    await stays;
  }

  /** `inside`: the small fish that the figure carries. */
  count(sum: number, look?: Pick<BigWinLook, 'below'>, inside?: number) {
    const above = this.figure();
    carryOnSign(nodeOf(above), inside);
    this.node.put(greatSum(sum, { seconds: COUNTS, above, ...look }));
  }
}

/** Path of the sum with the figure of that boss. */
export const sumWith = (type: number) => `game/great_win/${type}`;

/** Shows the sum, and below it the multiples that it is made of. Resolves when the player has seen it. */
export async function greatWin(prize: Prize, path = sumWith(prize.fish.fishType)) {
  const win = await prize.open(path, GreatWin);
  await win?.show(prize, { below: prize.fish.chainScore ? undefined : madeOf(prize.fish) });
}
