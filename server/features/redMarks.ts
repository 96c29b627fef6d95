// Tells players which red marks are lit: when they come, and at midnight, when much begins anew. Open windows then ask for their
// new day.
import { dayOf } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../core/feature';
import { marksOf } from '../core/notices';
import type { Session } from '../core/session';
import type { World } from '../core/world';

const SECOND = 1000;

function tellMarks(session: Session, world: World) {
  session.push(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: marksOf(session.player!, world) });
}

export default feature({
  welcome: tellMarks,

  start: (world) => {
    let today = dayOf(world.now());
    world.every(SECOND, () => {
      const day = dayOf(world.now());
      if (day === today) return;
      today = day;
      for (const session of world.sessions.values()) tellMarks(session, world);
    });
  },
});
