// Lets the points that a boss has paid fly to their winner.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import type { Prize } from '../effects/Prize';
import { pointsHome } from './IceEffect';

export function flyPoints({ fish, hub }: Prize, landed: () => void) {
  if (!fish.fishStateItem.addIntegral) return landed();
  bus.emit(ConstantVals.COLLECT_INTEGRAL, pointsHome(hub, fish.chairId), landed, fish.chairId);
}
