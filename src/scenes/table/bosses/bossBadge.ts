// Shows what a seat has won from a boss, on the badge with the boss's face.
import { ConstantVals } from '../../../core/base/ConstantVals';
import { bus } from '../../../engine/events';
import { badgeAt } from '../effects/badges';
import type { CaughtFish } from '../sea/caught';

export const showBossBadge = ({ chairId, fishType, fishScore, inside }: CaughtFish, won = fishScore) =>
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), won, null, fishType, inside);
