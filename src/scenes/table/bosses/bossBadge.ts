// What a seat wins from a boss, as the whole table sees it: on the badge with the boss's face.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { wordsOf } from '#ui';
import { Badge } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/Prize';
import { type CaughtFish, sumOf } from '../sea/caught';
import { afterStage } from '../sea/Spotlight';
import { playerAt } from '../seats/playerAt';

/**
 * While another boss has the stage, the badge waits, unless its winner leaves. Points for which he still plays are told with his gold: much
 * later, nobody would know what they are for.
 */
export function showBossBadge(fish: CaughtFish, won = sumOf(fish)) {
  const { chairId, fishType, inside, fishStateItem } = fish;
  const { addIntegral: points } = fishStateItem;
  const beside = points ? wordsOf('glacier_pointsWon', [formatNum(points)]) : undefined;
  const winner = playerAt(chairId)?.userId;
  afterStage(() => {
    if (playerAt(chairId)?.userId !== winner) return;
    bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), won, null, fishType, inside, beside);
  });
}

/** While the winner plays, the badge says so, and then what he has won. */
async function watchGame(prize: Prize) {
  const { fish, seat, settled } = prize;
  const won = sumOf(fish);
  const badge = won ? await prize.open(`game/badges/plays${fish.fishType}`, Badge, seat) : undefined;
  badge?.tellPlays(playerAt(fish.chairId)?.nickName ?? '');
  if ((await settled) && won) showBossBadge(fish);
}

/** What most games show to the neighbours. Whose catch it is can be read while the boss still dies. */
export const WATCHED = { watch: watchGame, watchedAfter: 0 };
