// What a seat wins from a boss, as the whole table sees it: on the badge with the boss's face.

import { ConstantVals } from '#core/base/ConstantVals';
import { room } from '#core/player/room';
import { bus } from '#engine/events';
import type { PictureName } from '#ui';
import { Badge } from '../effects/Badge';
import { badgeAt } from '../effects/badges';
import type { Prize } from '../effects/Prize';
import type { CaughtFish } from '../sea/caught';

const sumOf = ({ fishScore, fishStateItem }: CaughtFish) => fishScore + fishStateItem.addToDrawPool;

export const showBossBadge = (fish: CaughtFish, won = sumOf(fish)) =>
  bus.emit(ConstantVals.SHOW_TURNTABLE1, badgeAt(fish.chairId), won, null, fish.fishType);

/** What gold looks like in this room. */
const gold = () => (room.checkEnergyGame() ? 'stoneViolet' : 'coin');

/** Shows the others what the winner plays for. */
export const showStake = async (prize: Prize, stake: PictureName = gold()) =>
  (await prize.open(`game/badges/plays${prize.fish.fishType}`, Badge, prize.seat))?.playsFor(stake);

/** For `watch`: while the winner plays, the badge says for what, and then what he has won. */
export async function watchGame(prize: Prize) {
  const { fish, settled } = prize;
  if (!sumOf(fish)) return;
  await showStake(prize);
  if (await settled) showBossBadge(fish);
}

/** The same for points, which only fly to him then. */
export async function watchPoints(prize: Prize) {
  if (prize.fish.fishStateItem.addIntegral) await showStake(prize, 'star');
}
