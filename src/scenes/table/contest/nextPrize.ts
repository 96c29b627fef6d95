// What the player can win next in a contest, and the points that it takes: the next goal, or the next better prize for ranks.
import type { ClientCmd } from '#core/proto/ClientCmd';
import { Goals } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { bandAbove } from '#features/arena/bandAbove';

/** Whichever takes fewer points. Who has reached all goals and leads has none ahead. The prize of a goal comes on top of the rank's. */
export function nextPrize({ isAward, integral, award }: Answer<ClientCmd.GAME_ARENA_INTEGRAL_AWARD>, rank?: number) {
  const goal = isAward === Goals.oneAhead ? { points: integral, award, isGoal: true } : undefined;
  const above = bandAbove(rank);
  if (!above || (goal && goal.points <= above.points)) return goal;
  return { points: above.points, award: above.award, isGoal: false };
}
