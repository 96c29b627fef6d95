// Which catches are told by a badge at the seat of their winner.

import { ConstantVals } from '#core/base/ConstantVals';
import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import { room } from '#core/player/room';
import { bus } from '#engine/events';
import { bossOf } from '../bosses/bosses';
import { badgeAt, hasBadge, SMALL } from '../effects/badges';
import { GREAT, rankOf, toldLike } from '../rank';
import { type CaughtFish, isKilled } from './caught';

const isSmall = (type: number) => TableConfig.turntableFishesSmall.has(type);

/** Of what neighbours win, great sums have a badge; a small number beside the coins tells the others. */
const isGreatBeside = ({ chairId, fishDeadMultiple }: CaughtFish) =>
  !isOwn(chairId) && toldLike(fishDeadMultiple, false) >= GREAT;
/** A boss always has one, unless he has paid no more than small fry. */
const isBossBeside = (fish: CaughtFish) =>
  !isOwn(fish.chairId) && showsOwnBadge(fish) && rankOf(fish.fishDeadMultiple) > 0;
export const isOnBadge = (fish: CaughtFish) => (isGreatBeside(fish) && hasBadgeFor(fish)) || isBossBeside(fish);

/** Whether there is a badge for such a fish. */
export const hasBadgeFor = (fish: CaughtFish) =>
  isSmall(fish.fishType) ||
  !!TableConfig.lotteryFishes[room.gameTypeId]?.includes(fish.fishType) ||
  showsOwnBadge(fish);

/** Whether the badge with the fish's face tells what it has paid. */
export function showsOwnBadge(fish: CaughtFish) {
  const { fishType, fishStateItem: state } = fish;
  const boss = bossOf(fishType);
  return isKilled(state) && hasBadge(fishType) && state.fishScore > 0 && !boss?.prize && !boss?.isSummed?.(fish);
}

function kindFor(fish: CaughtFish) {
  if (isSmall(fish.fishType)) return SMALL;
  return showsOwnBadge(fish) ? fish.fishType : undefined;
}

/** The badge above the winner's seat. */
export function showBadge(fish: CaughtFish, kind = kindFor(fish)) {
  const { chairId, fishType, fishStateItem } = fish;
  const { fishScore, addToDrawPool } = fishStateItem;
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(chairId), fishScore + addToDrawPool, fishType, kind);
}
