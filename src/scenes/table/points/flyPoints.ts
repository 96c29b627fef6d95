// Lets the points that a boss has paid fly to the player, from where his coins have risen: the middle of the sea belongs to who comes
// next. Those of a neighbour are on his badge.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import type { Prize } from '../effects/Prize';
import { pointsHome } from './IceEffect';

export function flyPoints({ fish, hub, isOwn, seat }: Prize, landed: () => void) {
  if (!isOwn || !fish.fishStateItem.addIntegral) return landed();
  bus.emit(ConstantVals.COLLECT_INTEGRAL, pointsHome(hub, fish.chairId), landed, fish.chairId, seat);
}
