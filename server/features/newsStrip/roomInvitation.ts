// The warhead room has no door in the hall: whoever plays at another table is invited to its bosses, soon after he has sat down
// and then now and again. The first room is for those who have other things to learn.
import { MINUTE } from '#core/base/days';
import { GameTypeId } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { seaOf } from '../../sea/sea';

/** Seconds without a boss in which the invitation finds its moment and is read. */
const QUIET = 20;

// milliseconds
/** From sitting down to the first invitation. */
const AFTER = 20_000;
/** From one to the next. */
const EVERY = 10 * MINUTE;
/** Between two looks who is to be invited. */
const LOOK = 2000;

const UNINVITED: readonly number[] = [GameTypeId.novice, GameTypeId.bomb];

/** When each player is invited next. Who goes from table to table is not invited at each of them. */
const next = new WeakMap<Player, number>();
/** Who has been invited to a boss, and has not come yet. */
const invited = new WeakSet<Player>();

export default feature({
  seated: ({ player }, table, world) => {
    if (!player) return;
    next.set(player, Math.max(next.get(player) ?? 0, world.now() + AFTER));
    if (table.roomType === GameTypeId.bomb && invited.delete(player)) seaOf(table, world).expectBoss();
  },

  start: (world) => {
    world.every(LOOK, () => {
      const now = world.now();
      for (const table of world.rooms.tables) {
        const { contest, roomType, seats } = table;
        if (contest || UNINVITED.includes(roomType) || !seaOf(table, world).calendar.isQuietFor(QUIET)) continue;
        for (const { session, player } of seats) {
          if (!session || !player || now < (next.get(player) ?? Number.POSITIVE_INFINITY)) continue;
          next.set(player, now + EVERY);
          invited.add(player);
          const flags = [{ roomType: GameTypeId.bomb, show: true }];
          session.push(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW, { flags });
        }
      }
    });
  },
});
