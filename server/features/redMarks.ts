// Tells players which red marks are lit: all of them when they come, and at midnight, when much begins anew; in between, each that
// has changed, with the answer to what he does, or within a second. Open windows then ask for their new day. What greets a player in
// the hall is told once a day, too: he may play on past midnight without a new login.
import { dayOf, SECOND } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../core/feature';
import { greetingsOf, marksOf } from '../core/notices';
import type { Player } from '../core/player';
import type { Admitted } from '../core/session';
import type { World } from '../core/world';

/** The last day whose greetings each player has been told. Without a line at midnight, he hears of them when he is back. */
const greeted = new WeakMap<Player, number>();

/** All marks, as each connection has been told of them last. */
const told = new WeakMap<Admitted, ReturnType<typeof marksOf>>();

/** What has changed since then. */
function tellChanges(session: Admitted, world: World) {
  const known = told.get(session);
  const marks = marksOf(session.player, world);
  told.set(session, marks);
  for (const [i, redpoint] of marks.entries()) {
    const { id, show, para } = redpoint;
    const before = known?.[i] ?? { show: false, para: '' };
    if (show !== before.show || para !== before.para) session.push(ClientCmd.REDPOINT_REFRESH, { id, redpoint });
  }
}

function tellNews(session: Admitted, world: World) {
  const { player } = session;
  const redpoints = marksOf(player, world);
  told.set(session, redpoints);
  session.push(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints });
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
  // a window puts its mark out by itself: what is new a moment later has to light it again
  answered: tellChanges,

  start: (world) => {
    let today = dayOf(world.now());
    world.every(SECOND, () => {
      const day = dayOf(world.now());
      const tell = day === today ? tellChanges : tellNews;
      today = day;
      for (const session of world.sessions.values()) tell(session, world);
    });
  },
});
