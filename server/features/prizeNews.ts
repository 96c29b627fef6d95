// Games for the prize of a boss are played by the winner's client; the rest of the table hears when he is done.
import { ClientCmd } from '../../src/proto/ClientCmd';
import { feature } from '../feature';
import type { Seat, Table } from '../rooms/table';
import type { Caught } from '../sea/catching';
import type { World } from '../world';

const { SYNC_TREASURETHIEF_MUL } = ClientCmd;

/** Fish with a game pay at least so many times the shot, and a robot takes so many milliseconds for it. */
const [LEAST, ROBOT_PLAYS] = [100, 6000];
/** The snowman's has two parts, each told by itself. */
const PARTS: Readonly<Record<number, number>> = { 807: 2 };

const tellDone = (table: Table, winner: Seat, fishId: string) => {
  const userId = winner.player?.id ?? winner.robot?.userId;
  table.tell(SYNC_TREASURETHIEF_MUL, { userId, chairId: winner.chairId, fishId }, winner);
};

/** Robots have no client that could play. */
export function playForRobot(world: World, table: Table, robot: Seat, caught: readonly Caught[]) {
  for (const { state } of caught) {
    const { mainId, subId, fishType } = state.catchFishItem;
    if (state.fishDeadMultiple < LEAST) continue;
    for (let part = 1; part <= (PARTS[fishType] ?? 1); part++) {
      world.after(part * ROBOT_PLAYS, () => tellDone(table, robot, `${mainId}_${subId}`));
    }
  }
}

export default feature({
  commands: {
    [SYNC_TREASURETHIEF_MUL]: ({ session, body }) => {
      if (session?.seat) tellDone(session.seat.table, session.seat.seat, body.fishId);
      return undefined;
    },
  },
});
