// Free gold for the broke: after a wait that grows, three times a day.

import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ReliefState } from '#core/proto/enums';
import { feature } from '../core/feature';
import type { Player } from '../core/player';
import { roomTypeOf } from '../core/rooms';
import { wealthOf } from '../core/savings';
import type { Session } from '../core/session';
import { roomRow } from '../tables/rooms';
import { vipLevelOf, vipRow } from '../tables/vip';

/** How long the first, the second and the third of a day are waited for. */
const WAITS = [10_000, 60_000, 180_000];
/** Gold for everybody. What players of high VIP levels own is filled up to more. */
const LEAST = 10_000;

interface Relief {
  state: ReliefState;
  begintime: number;
  endtime: number;
  /** Reliefs of the day, the one under way included. */
  daytimes: number;
}

/** One that is under way at midnight is the first of the new day. */
function reliefOf(player: Player) {
  let underWay: Relief | undefined;
  const none = { state: ReliefState.State_NORMAL, begintime: 0, endtime: 0, daytimes: 0 };
  const relief = player.today<Relief>(
    'relief',
    () => none,
    (yesterday) => {
      if (yesterday.state === ReliefState.State_POCHAN) underWay = { ...yesterday, daytimes: 1 };
    },
  );
  return Object.assign(relief, underWay);
}

/** Whether he can't pay a single shot in his room: his own game tells him so by the gold in his bag, wherever he has more. */
const isBroke = (player: Player, session?: Session) =>
  player.gold < (roomRow(roomTypeOf(session?.serverId ?? 0))?.minCannon ?? 1);

const tell = (player: Player, relief: Relief, session?: Session) =>
  session?.push(ClientCmd.SYNC_RELIEFFUND_INFO, { uid: player.id, ...relief });

export default feature({
  /** Whoever comes back while a relief is under way, or has none left, hears of it. */
  welcome: (session) => {
    const player = session.player;
    const relief = reliefOf(player);
    if (relief.state !== ReliefState.State_NORMAL) tell(player, relief, session);
  },
  commands: {
    [ClientCmd.RELIEFFUND_HAPPEN]: ({ player, session, world }) => {
      const now = world.now();
      const relief = reliefOf(player);
      const wait = WAITS[relief.daytimes];
      const isUnderWay = relief.state === ReliefState.State_POCHAN;
      if (!isUnderWay && wait !== undefined) {
        // a client that has shots in the air may think too early that it is broke; told nothing, it asks again
        if (!isBroke(player, session)) return undefined;
        Object.assign(relief, { state: ReliefState.State_POCHAN, begintime: now, endtime: now + wait });
        relief.daytimes++;
      }
      tell(player, relief, session);
      return undefined;
    },

    [ClientCmd.REQ_GET_RELIEFFUND]: ({ player, session, world }) => {
      const relief = reliefOf(player);
      if (relief.state === ReliefState.State_POCHAN && world.now() >= relief.endtime) {
        relief.state = ReliefState.State_RERICH;
        const alms = vipRow(vipLevelOf(player))?.alms ?? 0;
        const awardScore = Math.max(LEAST, alms - wealthOf(player));
        const tr = player.trade({ [ITEM.gold]: awardScore });
        session?.push(ClientCmd.RET_GET_RELIEFFUND, { awardScore, curScore: player.gold, tr });
      }
      tell(player, relief, session);
      return undefined;
    },
  },
});
