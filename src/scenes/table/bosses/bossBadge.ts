// What the other players see at the seat of somebody who plays for the prize of a room's boss: for what he plays, and then what he
// has won.

import { ConstantVals } from '#core/base/ConstantVals';
import { room } from '#core/player/room';
import { bus } from '#engine/events';
import type { PictureName } from '#ui';
import { Badge } from '../effects/Badge';
import { badgeAt, showOwnBadge } from '../effects/badges';
import type { Prize } from '../effects/Prize';
import type { CaughtFish } from '../sea/caught';

const sumOf = ({ fishScore, fishStateItem }: CaughtFish) => fishScore + fishStateItem.addToDrawPool;

export const showBossBadge = (fish: CaughtFish) =>
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(fish.chairId), sumOf(fish), null, fish.fishType);

/** What gold looks like in this room. */
const gold = () => (room.checkEnergyGame() ? 'stoneViolet' : 'coin');

/** Shows the others what the winner plays for. */
export const showStake = async (prize: Prize, stake: PictureName = gold()) =>
  (await prize.open(`game/badges/plays${prize.fish.fishType}`, Badge, prize.seat))?.playsFor(stake);

/** For `watch`: while the winner plays, the badge says for what, and then what he has won. */
export async function watchGame(prize: Prize, showSum = showBossBadge) {
  await showStake(prize);
  if (await prize.settled) showSum(prize.fish);
}

/** The same for a boss with a badge of its own. */
export const watchOwnBadge = (prize: Prize) => watchGame(prize, (fish) => showOwnBadge(prize.hub, fish, sumOf(fish)));

/** The same for points, which only fly to him then. */
export async function watchPoints(prize: Prize) {
  if (prize.fish.fishStateItem.addIntegral) await showStake(prize, 'star');
}
