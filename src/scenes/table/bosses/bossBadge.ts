// What a seat wins from a boss, as the whole table sees it: on the badge with the boss's face.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { bus } from '../../../engine/events';
import { Badge } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/prizeRoad';
import { type CaughtFish, madeOf } from '../sea/caught';

const sumOf = ({ chainScore, fishScore, fishStateItem }: CaughtFish) =>
  chainScore ?? fishScore + fishStateItem.addToDrawPool;

/** `made`: the multiples that the sum is made of. */
export const showBossBadge = (fish: CaughtFish, won = sumOf(fish), made?: string) => {
  const { chairId, fishType, inside } = fish;
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), won, null, fishType, { inside, made });
};

/** For `watch`: digits roll on the badge while the winner plays, and then it shows his sum. */
export async function watchGame(prize: Prize) {
  const { fish, seat, settled } = prize;
  const badge = await prize.open(`game/badges/plays${fish.fishType}`, Badge, seat);
  badge?.roll(sumOf(fish));
  if (await settled) showBossBadge(fish, undefined, madeOf(fish));
}
