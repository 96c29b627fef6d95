// Lets the points that a boss has paid fly to their winner.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { bus } from '../../../engine/events';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/prizeRoad';
import { isOwn } from '../sea/caught';
import { pointsHome } from './IceEffect';

export function flyPoints({ fish, hub }: Prize, landed: () => void) {
  const { chairId, fishType, fishStateItem } = fish;
  const { addIntegral: points } = fishStateItem;
  if (!points) return landed();
  // the winner has just counted them, but nobody else has
  if (!isOwn(chairId)) bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), points, null, fishType);
  bus.emit(ConstantVals.COLLECT_INTEGRAL, pointsHome(hub, chairId), landed, chairId);
}
