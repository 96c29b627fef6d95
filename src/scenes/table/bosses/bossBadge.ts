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

/** For `watch`: while the winner plays, the badge says for what, and then what he has won. */
export async function watchGame(prize: Prize, won = sumOf(prize.fish), stake: PictureName = gold()) {
  const { fish, seat, settled } = prize;
  const badge = won ? await prize.open(`game/badges/plays${fish.fishType}`, Badge, seat) : undefined;
  badge?.playsFor(stake);
  if ((await settled) && won) showBossBadge(fish, won);
}

/** The same for points. */
export const watchPoints = (prize: Prize) => watchGame(prize, prize.fish.fishStateItem.addIntegral, 'star');
