// What the player can win next in a contest, and the points that it takes: the next goal, or the next better prize for ranks.
import type { ClientCmd } from '#core/proto/ClientCmd';
import { Goals } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { bandAbove, bandOf } from '#features/arena/bandAbove';

/** Whichever takes fewer points. Who leads has none ahead: he reads what he defends. The prize of a goal comes on top of the rank's. */
export function nextPrize({ isAward, integral, award }: Answer<ClientCmd.GAME_ARENA_INTEGRAL_AWARD>, rank?: number) {
  const above = bandAbove(rank);
  if (!above && bandOf(rank)) return undefined;
  const goal = isAward === Goals.oneAhead ? { points: integral, award, isGoal: true } : undefined;
  if (!above || (goal && goal.points <= above.points)) return goal;
  return { points: above.points, award: above.award, isGoal: false };
}
