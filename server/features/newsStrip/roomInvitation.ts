// The warhead room has no door in the hall: whoever plays at another table is invited to its bosses, soon after he has sat down
// and then now and again. The first room is for those who have other things to learn.
import { MINUTE } from '#core/base/days';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Seat } from '../../core/table';

// milliseconds
/** From sitting down to the first invitation. */
const AFTER = 20_000;
/** From one to the next. */
const EVERY = 10 * MINUTE;
/** Between two looks who is to be invited. */
const LOOK = 2000;

const UNINVITED: readonly number[] = [GameTypeId.novice, GameTypeId.bomb];

/** When each seat's player was last invited. When he sits down, it is set so that the first invitation comes soon. */
const invited = new WeakMap<Seat, number>();

export default feature({
  seated: (seat, _table, world) => void invited.set(seat, world.now() + AFTER - EVERY),

  start: (world) => {
    world.every(LOOK, () => {
      const now = world.now();
      for (const { contest, roomType, seats } of world.rooms.tables) {
        if (contest || UNINVITED.includes(roomType)) continue;
        for (const seat of seats) {
          if (!seat.session || now - (invited.get(seat) ?? now) < EVERY) continue;
          invited.set(seat, now);
          const flags = [{ roomType: GameTypeId.bomb, show: true }];
          seat.session.push(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, { flags });
        }
      }
    });
  },
});
