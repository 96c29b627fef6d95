// Firing, catching and the multiple of a shot.

import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { type Ask, feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { type Place, placeOf, type Seat, type Table } from '../../core/table';
import type { World } from '../../core/world';
import { payable, setMultiple, stepped } from '../../sea/multiples';
import { seaOf } from '../../sea/sea';
import { burst, fire, gunOf, hit, restOf, runBehind } from '../../sea/shooting';
import { greetWithRuns, isOverdue, journeyOf, type Run, runOf, takeExpired } from '../../sea/specialShots';
import { tidingsOf } from '../../sea/tidings';
import { coinOf } from '../../tables/rooms';
import { leave } from '../seats/seating';
import { dropNuke } from './bombs';

/** Milliseconds without a shot after which a seat is given free. */
const IDLE = 600_000;
/** Shots show the others a player's balance. After so many milliseconds without one, a changed balance is sent on its own. */
const QUIET = 1000;

/** What the others at the table know of a seat's player, by the time when it was counted. */
const told = new WeakMap<Seat, number>();

/** A new level, a gift or a purchase is seen by all at the table. */
function tellBalances(table: Table, now: number) {
  for (const seat of table.seats) {
    const { player } = seat;
    if (!player || told.get(seat) === player.countedAt || now - gunOf(seat, now).lastShot < QUIET) continue;
    told.set(seat, player.countedAt);
    const treasure = player.treasure([ITEM.diamond, coinOf(table.roomType)]);
    table.tell(ClientCmd.TREASURE_UPDATE_NOTIFY, { ...treasure, isSelf: 2 }, seat);
  }
}

/** Players answer for their own shots; the hits of a robot are reported by whoever sees them, and the first report counts. */
function shooterOf({ table, seat }: Place, chairId: number) {
  const other = table.chairs[chairId];
  return other?.robot ? other : seat;
}

type Catch = Ask<typeof ClientCmd.GAMESERVER_CATCH_FISH> | Ask<typeof ClientCmd.GAMESERVER_CATCH_SPE_FISH>;

function land({ world, session, body }: Catch, named: Parameters<typeof hit>[4]) {
  const place = placeOf(session);
  const { table } = place;
  const shooter = shooterOf(place, body.chairId);
  const run = runBehind(shooter, body.bulletId, world.now());
  // ordinary shots meet one fish, and those that it takes along are named beside it
  const isAlone = !run?.shot.journey && !('specialCatchFishItem' in body);
  const caught = hit(world, table, shooter, body.bulletId, isAlone ? named.slice(0, 1) : named);
  // what a former free gun still wins is no part of the sum that the next one counts
  const isCounted = run?.shot.journey || run === runOf(shooter, table, world.now());
  const counted = caught.length && isCounted ? run : undefined;
  return { place, ...tidingsOf(world, table, shooter, body.bulletId, caught, counted) };
}

/** A shot that has gone on from fish to fish ends among those that are named, for all at the table. */
function endJourney(world: World, table: Table, seat: Seat, run: Run, named: Parameters<typeof burst>[4]) {
  const caught = burst(world, table, seat, run, named);
  const { news, states, tellMore } = tidingsOf(world, table, seat, run.bulletId, caught, run);
  const answer = { ...news, gameServerFishFishState: states };
  seat.session?.push(ClientCmd.GAMESERVER_CATCH_FISH, answer);
  table.tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, answer, seat);
  tellMore();
}

/** Fires and ends a won shot that its player has forgotten, among the fish that are there. */
function endForgotten(world: World, table: Table, seat: Seat, run: Run) {
  const { chairId } = seat;
  table.tell(ClientCmd.DRILL_BULLET_REMOVE, { chairId, bulletId: run.bulletId });
  const sea = seaOf(table, world);
  const there = sea.swimmers.filter((fish) => sea.whereabouts(fish));
  endJourney(world, table, seat, run, there);
}

/**
 * Won shots that a player can't fire any more, after a lost connection or in another room, are paid in coins; but those of a free gun
 * whose time is over are lost.
 */
function payExpired(world: World, player: Player, seatedIn?: number) {
  for (const run of takeExpired(player, seatedIn, world.now())) {
    const rest = run.shot.journey ? restOf(run) : 0;
    if (rest) player.give([[coinOf(run.room), rest]]);
  }
}

export default feature({
  start: (world) => {
    world.every(30_000, () => {
      for (const session of world.sessions.values()) {
        if (!session.place || world.now() - gunOf(session.place.seat, world.now()).lastShot < IDLE) continue;
        session.push(ClientCmd.GAME_LEAVE_ROOM, leave(session, world, true));
      }
    });
    world.every(QUIET, () => {
      for (const { player } of world.sessions.values()) {
        payExpired(world, player, world.rooms.placeOf(player)?.table.roomType);
      }
      for (const table of world.rooms.tables) {
        const now = world.now();
        for (const seat of table.seats) {
          const run = journeyOf(seat, table, now);
          if (run && isOverdue(run, now)) endForgotten(world, table, seat, run);
        }
        tellBalances(table, now);
      }
    });
  },

  seated: (seat, table, world) => {
    const now = world.now();
    gunOf(seat, now); // the time without a shot counts from here
    greetWithRuns(table, seat, now);
  },

  // he comes back after a cut, and no longer sees what he has won; or it has ended while his table was loading, unheard
  shown: (seat, table, world) => {
    seat.session?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, seat.player!.treasure([coinOf(table.roomType)]));
    const run = journeyOf(seat, table, world.now());
    if (run) endForgotten(world, table, seat, run);
  },

  left: ({ player }, _table, world) => player && payExpired(world, player),

  /** He may have been away for too long, or the server have restarted. */
  welcome: ({ player }, world) => payExpired(world, player, world.rooms.placeOf(player)?.table.roomType),

  commands: {
    [ClientCmd.GAMESERVER_FISHFIRE]: ({ world, session, body }) => {
      const { table, seat } = placeOf(session);
      return fire(world, table, seat, body);
    },

    [ClientCmd.GAMESERVER_CATCH_FISH]: (ask) => {
      const { place, news, states, tellMore } = land(ask, ask.body.catchFishItems);
      const answer = { ...news, gameServerFishFishState: states };
      if (states.length) place.table.tell(ClientCmd.GAMESERVER_CATCH_FISH_OTHER, answer, place.seat);
      tellMore();
      return answer;
    },

    [ClientCmd.GAMESERVER_CATCH_SPE_FISH]: (ask) => {
      if (ask.body.bulletId < 0) return dropNuke(ask);
      const { specialCatchFishItem: special, catchFishItems } = ask.body;
      const { place, news, states, tellMore } = land(ask, special ? [special, ...catchFishItems] : []);
      const [speFishState, ...others] = states;
      const answer = { ...news, speFishState, catchFishItems: others };
      if (speFishState) place.table.tell(ClientCmd.GAMESERVER_CATCH_SPE_FISH_OTHER, answer, place.seat);
      tellMore();
      return answer;
    },

    // the end of a shot that goes on; told twice, it has ended already
    [ClientCmd.DRILL_BULLET_REMOVE]: ({ world, session, body }) => {
      const place = placeOf(session);
      const shooter = shooterOf(place, body.chairId);
      const { chairId } = shooter;
      const run = runBehind(shooter, body.bulletId, world.now());
      if (run?.shot.journey) endJourney(world, place.table, shooter, run, body.catchFishItems);
      return { chairId, bulletId: body.bulletId };
    },

    [ClientCmd.GAMESERVER_FISHCHANGE_CANNON]: ({ session, body }) => {
      const { table, seat } = placeOf(session);
      const multiple = body.isAutoChange ? payable(table, seat) : stepped(table, seat, body.addCannon);
      return { issucc: true, ...setMultiple(table, seat, multiple) };
    },

    [ClientCmd.CHANGE_SECONDCANNON_MUL]: ({ session, body }) => {
      const { table, seat } = placeOf(session);
      return setMultiple(table, seat, stepped(table, seat, body.addCannon));
    },
  },
});
