// Tells players which red marks are lit: when they come, and at midnight, when much begins anew. Open windows then ask for their
// new day. What greets a player in the hall is told once a day, too: he may play on past midnight without a new login.
import { dayOf, SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../core/feature';
import { greetingsOf, marksOf } from '../core/notices';
import type { Player } from '../core/player';
import type { Session } from '../core/session';
import type { World } from '../core/world';

/** The last day whose greetings each player has been told. Without a line at midnight, he hears of them when he is back. */
const greeted = new WeakMap<Player, number>();

function tellNews(session: Session, world: World) {
  const player = session.player!;
  session.push(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: marksOf(player, world) });
  const today = dayOf(world.now());
  if (greeted.get(player) === today) return;
  greeted.set(player, today);
  for (const state of greetingsOf(player, world))
    if (state.showFlag) session.push(ClientCmd.SYNC_USERSTATES_CHANGE, { state });
}

export default feature({
  commands: {
    [ClientCmd.REDPOINT_CANCEL_SHOW]: ({ player, world, body: { id, para } }) => {
      world.tell(({ notices }) => notices?.seen?.[id as RedPointID]?.(player, para));
      return undefined;
    },
  },

  welcome: tellNews,

  start: (world) => {
    let today = dayOf(world.now());
    world.every(SECOND, () => {
      const day = dayOf(world.now());
      if (day === today) return;
      today = day;
      for (const session of world.sessions.values()) tellNews(session, world);
    });
  },
});
