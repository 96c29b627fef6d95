// Games for the prize of a boss are played by the winner's client; the rest of the table hears when he is done.

import { ClientCmd } from '#core/proto/ClientCmd';
import { ScoreType } from '#core/proto/enums';
import type { Caught } from '../../core/caught';
import { feature } from '../../core/feature';
import type { Seat, Table } from '../../core/table';
import type { World } from '../../core/world';
import { gamesOf } from '../../sea/plan';

const { SYNC_TREASURETHIEF_MUL } = ClientCmd;

/** Fish with a game pay at least so many times the shot. */
const LEAST_WITH_GAME = 100;

const tellDone = (table: Table, winner: Seat, fishId: string) => {
  const userId = winner.player?.id ?? winner.robot?.userId;
  table.tell(SYNC_TREASURETHIEF_MUL, { userId, chairId: winner.chairId, fishId }, winner);
};

const hasGame = ({ state }: Caught) =>
  state.scoreType === ScoreType.killed && state.fishDeadMultiple >= LEAST_WITH_GAME;

/** Robots have no client that could play. */
function playForRobot(world: World, table: Table, robot: Seat, caught: readonly Caught[]) {
  for (const { state } of caught.filter(hasGame)) {
    const { mainId, subId, fishType } = state.catchFishItem;
    for (const played of gamesOf(fishType)) {
      world.after(played, () => tellDone(table, robot, `${mainId}_${subId}`));
    }
  }
}

export default feature({
  landed: (seat, table, caught, world) => {
    if (!seat.player) playForRobot(world, table, seat, caught);
  },
  commands: {
    [SYNC_TREASURETHIEF_MUL]: ({ session, body }) => {
      if (session?.place) tellDone(session.place.table, session.place.seat, body.fishId);
      return undefined;
    },
  },
});
