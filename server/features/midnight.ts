// Midnight, for whoever is playing: what begins anew lights its red marks, and open windows ask for their new day.
import { dayOf } from '../../src/core/base/days';
import { ClientCmd } from '../../src/core/proto/ClientCmd';
import { feature } from '../core/feature';
import { marksOf } from '../core/notices';

const SECOND = 1000;

export default feature({
  start: (world) => {
    let today = dayOf(world.now());
    world.every(SECOND, () => {
      const day = dayOf(world.now());
      if (day === today) return;
      today = day;
      for (const session of world.sessions.values()) {
        session.push(ClientCmd.REDPOINT_ONLINE_SYNC, { redpoints: marksOf(session.player!, world) });
      }
    });
  },
});
