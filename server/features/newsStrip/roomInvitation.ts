// The warhead room has no door in the hall: whoever plays at another table and may go there is invited when a boss is there, soon
// after he has sat down and then now and again. The first room is for those who have other things to learn.
import { MINUTE } from '#core/base/days';
import { isBoss } from '#core/fish/species';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Seat } from '../../core/table';
import type { World } from '../../core/world';
import { seaOf } from '../../sea/sea';
import { roomRow } from '../../tables/rooms';
import { refusalFor } from '../seats/seating';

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

/** A table that nobody has opened yet begins with a boss. */
const isBossThere = (world: World) =>
  world.rooms.tables
    .filter(({ roomType }) => roomType === GameTypeId.bomb)
    .every((table) => seaOf(table, world).swimmers.some(({ fishType }) => isBoss(fishType)));

export default feature({
  seated: (seat, _table, world) => void invited.set(seat, world.now() + AFTER - EVERY),

  start: (world) => {
    world.every(LOOK, () => {
      if (!isBossThere(world)) return;
      const now = world.now();
      for (const { contest, roomType, seats } of world.rooms.tables) {
        if (contest || UNINVITED.includes(roomType)) continue;
        for (const seat of seats) {
          if (!seat.session || now - (invited.get(seat) ?? now) < EVERY) continue;
          if (refusalFor(seat.player!, roomRow(GameTypeId.bomb)!)) continue;
          invited.set(seat, now);
          const flags = [{ roomType: GameTypeId.bomb, show: true }];
          seat.session.push(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, { flags });
        }
      }
    });
  },
});
