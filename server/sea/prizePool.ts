// What is in the prize pool of each player, and how it fills: a part of every bonus fish goes in.
import { ScoreType } from '#core/proto/enums';
import type { Caught } from '../core/caught';
import type { Player } from '../core/player';
import type { Seat, Table } from '../core/table';
import { hasReached, isThroughLessons } from '../core/tour';
import type { World } from '../core/world';
import { BONUS_FISH, FIRST_DRAW, isBonusFish, POOL_SHARE } from '../tables/lottery';
import { ENERGY_ROOM } from '../tables/rooms';

/** The step of the tour that speaks of bonus fish: from here on they count for a draw. */
const GOLDEN_FISH = 13;

interface Pool {
  value: number;
  killBonusFish: number;
  draws: number;
  /** What the next draw takes, once it is there: nobody has to catch more for it after all. */
  ready: number;
}

export const prizePoolOf = (player: Player) =>
  player.keep<Pool>('pool', () => ({ value: 0, killBonusFish: 0, draws: 0, ready: 0 }));

/** Bonus fish for the next draw. The tour leads to the first one, so that comes soon. */
export function neededBy(player: Player, world: World) {
  const { draws, ready } = prizePoolOf(player);
  if (ready) return ready;
  return draws || isThroughLessons(player, world) ? BONUS_FISH : FIRST_DRAW;
}

/** The chance that a hit catches the first bonus fish of the tour: a newcomer's first great catch comes soon. */
const EASY = 0.12;

/** From that fish on, everything goes by the tables. */
export function beginnersLuck({ roomType }: Table, { player }: Seat, fishType: number, world: World) {
  if (!player || !isBonusFish(roomType, fishType)) return undefined;
  if (!hasReached(player, GOLDEN_FISH, world) || isThroughLessons(player, world)) return undefined;
  const { draws, killBonusFish } = prizePoolOf(player);
  return draws || killBonusFish ? undefined : EASY;
}

/** Puts a part of a bonus fish into the pool; gives what is left for the player, and what has gone in. */
export function fillPool(world: World, { roomType, contest }: Table, { player }: Seat, caught: Caught['state']) {
  const { catchFishItem, ...state } = caught;
  const { fishType } = catchFishItem;
  const isBonus = state.scoreType === ScoreType.killed && isBonusFish(roomType, fishType);
  const addToDrawPool = Math.floor(state.fishScore * POOL_SHARE);
  if (!player || !isBonus || !addToDrawPool || contest || roomType === ENERGY_ROOM) return {};
  const pool = prizePoolOf(player);
  pool.value += addToDrawPool;
  if (hasReached(player, GOLDEN_FISH, world)) pool.killBonusFish++;
  const needed = neededBy(player, world);
  if (pool.killBonusFish >= needed) pool.ready = needed;
  return { fishScore: state.fishScore - addToDrawPool, addToDrawPool };
}
