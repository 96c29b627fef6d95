// What a seat wins from a boss, as the whole table sees it: on the badge with the boss's face.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { Language } from '../../../core/base/Language';
import { bus } from '../../../engine/events';
import { Badge } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';

const sumOf = ({ chainScore, fishScore, fishStateItem }: CaughtFish) =>
  chainScore ?? fishScore + fishStateItem.addToDrawPool;

/** `won` is given if it is more than the fish has paid. Otherwise its multiple is shown, too. */
export function showBossBadge(fish: CaughtFish, won = fish.chainScore) {
  const { chairId, fishType, inside, fishDeadMultiple } = fish;
  const times = won ? '' : Language.lang('boss_times', '', [String(fishDeadMultiple)]);
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), won ?? sumOf(fish), null, fishType, { inside, times });
}

/** For `watch`: digits roll on the badge while the winner plays, and then it shows his sum. */
export async function watchGame(prize: Prize) {
  const { fish, seat, settled } = prize;
  const badge = await prize.open(`game/badges/plays${fish.fishType}`, Badge, seat);
  badge?.roll(sumOf(fish));
  if (await settled) showBossBadge(fish);
}
