// The prize pool that each player fills with what he catches: a part of every bonus fish goes in, and after five of them he
// draws one of six prizes from it.

import { isBoss } from '../../src/core/fish/species';
import { ClientCmd } from '../../src/core/proto/ClientCmd';
import { feature } from '../core/feature';
import type { Player } from '../core/player';
import { Refusal } from '../core/refusal';
import { placeOf, type Seat, type Table } from '../core/table';
import type { World } from '../core/world';
import { type Caught, KILLED } from '../sea/catching';
import { BONUS_FISH, drawPrize, FIRST_DRAW, isBonusFish, POOL_SHARE, stageOf, stageRows } from '../tables/lottery';
import { ENERGY_ROOM } from '../tables/rooms';
import { hasReached, isThroughLessons } from './guide';

const { DRAW_INFO, DRAW_RAFFLE, DRAW_RAFFLEING, DRAWRAFFLE_ACTION } = ClientCmd;

/** What a player does at the pool. */
const [DRAWS, IS_DONE] = [1, 2];

/** The step of the tour that speaks of bonus fish: from here on they count for a draw. */
const GOLDEN_FISH = 13;

interface Pool {
  value: number;
  killBonusFish: number;
  draws: number;
  /** What the next draw takes, once it is there: nobody has to catch more for it after all. */
  ready: number;
}

const poolOf = (player: Player) =>
  player.keep<Pool>('pool', () => ({ value: 0, killBonusFish: 0, draws: 0, ready: 0 }));

/** The tour leads to the first draw: that one comes soon. */
function neededBy(player: Player, world: World) {
  const { draws, ready } = poolOf(player);
  return ready || (draws || isThroughLessons(player, world) ? BONUS_FISH : FIRST_DRAW);
}

/** The golden fish that the tour has a newcomer call up. */
const called = new WeakMap<Player, number>();
/** A hit catches it as often as that: his first great catch keeps nobody waiting. */
const EASY = 0.12;

export const callGolden = ({ player }: Seat, mainId: number) => void (player && called.set(player, mainId));

/** For that fish only, and once: from the first bonus fish on, everything goes by the tables. */
export function beginnersLuck({ player }: Seat, mainId: number, world: World) {
  if (!player || called.get(player) !== mainId || isThroughLessons(player, world)) return undefined;
  const { draws, killBonusFish } = poolOf(player);
  return draws || killBonusFish ? undefined : EASY;
}

function newsOf(player: Player, world: World) {
  const { value, killBonusFish } = poolOf(player);
  return { value, killBonusFish, fishCount: neededBy(player, world) };
}

/** Puts a part of a bonus fish into the pool; gives what is left for the player, and what has gone in. */
export function fillPool(world: World, { roomType, contest }: Table, { player }: Seat, caught: Caught['state']) {
  const { catchFishItem, ...state } = caught;
  const { fishType } = catchFishItem;
  const isBonus = state.scoreType === KILLED && isBonusFish(roomType, fishType) && !isBoss(fishType);
  const addToDrawPool = Math.floor(state.fishScore * POOL_SHARE);
  if (!player || !isBonus || !addToDrawPool || contest || roomType === ENERGY_ROOM) return {};
  const pool = poolOf(player);
  pool.value += addToDrawPool;
  if (hasReached(player, GOLDEN_FISH, world)) pool.killBonusFish++;
  const needed = neededBy(player, world);
  if (pool.killBonusFish >= needed) pool.ready = needed;
  return { fishScore: state.fishScore - addToDrawPool, addToDrawPool };
}

export default feature({
  commands: {
    [DRAW_INFO]: ({ player, world }) => newsOf(player, world),

    // The pool may have reached another stage since the cards were laid out: the prizes are those that the player sees.
    [DRAW_RAFFLE]: ({ player, session, world, body: { stage } }) => {
      const { table, seat } = placeOf(session);
      const pool = poolOf(player);
      const needed = neededBy(player, world);
      if (pool.killBonusFish < needed) throw new Refusal('lottery_need');
      if (stage < 1 || stage > stageOf(pool.value)) throw new Refusal('lottery_needMore');
      const idx = drawPrize(stage, world.random());
      const { awardId: winId, awardCount: winCount, cost } = stageRows(stage)[idx]!;
      pool.value -= cost;
      pool.killBonusFish -= needed;
      pool.draws++;
      pool.ready = 0;
      const tr = player.give([[winId, winCount]]);
      player.did('drewLottery', { stage });
      const seen = { uid: player.id, score: player.gold };
      table.tell(DRAW_RAFFLEING, { chairId: seat.chairId, idx, winId, winNum: winCount, tr: seen }, seat);
      return { winId, winCount, idx, info: newsOf(player, world), tr };
    },

    [DRAWRAFFLE_ACTION]: ({ session, body }) => {
      const { table, seat } = placeOf(session);
      const news = { chairId: seat.chairId, action: body.action === DRAWS ? DRAWS : IS_DONE };
      table.tell(DRAWRAFFLE_ACTION, news, seat);
      return news;
    },
  },
});
