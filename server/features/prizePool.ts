// The prize pool that each player fills with what he catches: a part of every bonus fish goes in, and after five of them he
// draws one of six prizes from it.

import { ClientCmd } from '#core/proto/ClientCmd';
import { AtPool } from '#core/proto/enums';
import { feature } from '../core/feature';
import type { Player } from '../core/player';
import { Refusal } from '../core/refusal';
import { placeOf } from '../core/table';
import type { World } from '../core/world';
import { neededBy, prizePoolOf } from '../sea/prizePool';
import { drawPrize, stageOf, stageRows } from '../tables/lottery';

const { DRAW_INFO, DRAW_RAFFLE, DRAW_RAFFLEING, DRAWRAFFLE_ACTION } = ClientCmd;

function newsOf(player: Player, world: World) {
  const { value, killBonusFish } = prizePoolOf(player);
  return { value, killBonusFish, fishCount: neededBy(player, world) };
}

export default feature({
  commands: {
    [DRAW_INFO]: ({ player, world }) => newsOf(player, world),

    // The pool may have reached another stage since the cards were laid out: the prizes are those that the player sees.
    [DRAW_RAFFLE]: ({ player, session, world, body: { stage } }) => {
      const { table, seat } = placeOf(session);
      const pool = prizePoolOf(player);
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
      const news = { chairId: seat.chairId, action: body.action === AtPool.draws ? AtPool.draws : AtPool.isDone };
      table.tell(DRAWRAFFLE_ACTION, news, seat);
      return news;
    },
  },
});
