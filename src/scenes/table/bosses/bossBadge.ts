// What a seat wins from a boss, as the whole table sees it: on the badge with the boss's face.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { bus } from '#engine/events';
import { Badge } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/Prize';
import { prizeRoad } from '../effects/prizeRoad';
import { type CaughtFish, sumOf } from '../sea/caught';
import { afterStage } from '../sea/Spotlight';
import { playerAt } from '../seats/playerAt';

/** While another boss has the stage, the badge waits, unless its winner leaves. */
export function showBossBadge(fish: CaughtFish, won: number | string = sumOf(fish)) {
  const { chairId, fishType, inside } = fish;
  const winner = playerAt(chairId)?.userId;
  afterStage(() => {
    if (playerAt(chairId)?.userId !== winner) return;
    bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), won, null, fishType, inside);
  });
}

/** For `watch`: while the winner plays, the badge says so, and then what he has won. */
export async function watchGame(prize: Prize) {
  const { fish, seat, settled } = prize;
  const won = sumOf(fish);
  const badge = won ? await prize.open(`game/badges/plays${fish.fishType}`, Badge, seat) : undefined;
  badge?.tellPlays(playerAt(fish.chairId)?.nickName ?? '');
  if ((await settled) && won) showBossBadge(fish);
}

/** The points for which he has played since the badge told his gold. If he has won another prize meanwhile, that is the news. */
export function tellPoints(prize: Prize) {
  const { fish } = prize;
  const { addIntegral } = fish.fishStateItem;
  if (!addIntegral || prizeRoad.isWonBy(fish.chairId, prize)) return;
  showBossBadge(fish, `${formatNum(addIntegral)} ${Language.lang('item_100015')}`);
}
