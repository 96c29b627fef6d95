// The prize pool that each player fills with what he catches: a part of every bonus fish goes in, and after five of them he
// draws one of six prizes from it.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { feature } from '../feature';
import type { Player } from '../player';
import { Refusal } from '../refusal';
import { placeOf, type Seat, type Table } from '../rooms/table';
import { type Caught, KILLED } from '../sea/catching';
import { isBoss } from '../sea/plan';
import { BONUS_FISH, drawPrize, isBonusFish, POOL_SHARE, stageOf, stageRows } from '../tables/lottery';
import { ENERGY_ROOM } from '../tables/rooms';

const { DRAW_INFO, DRAW_RAFFLE, DRAW_RAFFLEING, DRAWRAFFLE_ACTION } = ClientCmd;

/** What a player does at the pool. */
const [DRAWS, IS_DONE] = [1, 2];

interface Pool {
  value: number;
  killBonusFish: number;
}

const poolOf = (player: Player) => player.keep<Pool>('pool', () => ({ value: 0, killBonusFish: 0 }));

const newsOf = (player: Player) => ({ ...poolOf(player), fishCount: BONUS_FISH });

/** Puts a part of a bonus fish into the pool; gives what is left for the player, and what has gone in. */
export function fillPool({ roomType, contest }: Table, { player }: Seat, { catchFishItem, ...state }: Caught['state']) {
  const { fishType } = catchFishItem;
  const isBonus = state.scoreType === KILLED && isBonusFish(roomType, fishType) && !isBoss(fishType);
  const addToDrawPool = Math.floor(state.fishScore * POOL_SHARE);
  if (!player || !isBonus || !addToDrawPool || contest || roomType === ENERGY_ROOM) return {};
  const pool = poolOf(player);
  pool.value += addToDrawPool;
  pool.killBonusFish++;
  return { fishScore: state.fishScore - addToDrawPool, addToDrawPool };
}

export default feature({
  commands: {
    [DRAW_INFO]: ({ player }) => newsOf(player),

    // The pool may have reached another stage since the cards were laid out: the prizes are those that the player sees.
    [DRAW_RAFFLE]: ({ player, session, world, body: { stage } }) => {
      const { table, seat } = placeOf(session);
      const pool = poolOf(player);
      if (pool.killBonusFish < BONUS_FISH) throw new Refusal('lottery_need');
      if (stage < 1 || stage > stageOf(pool.value)) throw new Refusal('lottery_needMore');
      const idx = drawPrize(stage, world.random());
      const { awardId: winId, awardCount: winCount, cost } = stageRows(stage)[idx]!;
      pool.value -= cost;
      pool.killBonusFish -= BONUS_FISH;
      const tr = player.give([[winId, winCount]]);
      player.did('drewLottery', { stage });
      const seen = { uid: player.id, score: player.gold };
      table.tell(DRAW_RAFFLEING, { chairId: seat.chairId, idx, winId, winNum: winCount, tr: seen }, seat);
      return { winId, winCount, idx, info: newsOf(player), tr };
    },

    [DRAWRAFFLE_ACTION]: ({ session, body }) => {
      const { table, seat } = placeOf(session);
      const news = { chairId: seat.chairId, action: body.action === DRAWS ? DRAWS : IS_DONE };
      table.tell(DRAWRAFFLE_ACTION, news, seat);
      return news;
    },
  },
});
