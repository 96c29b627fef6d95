// Which fish tasks and bounties can ask for in a room.
import { zIndexes } from '#core/fish/fishOfRooms';
import type { World } from '../core/world';
import { PLANS } from './plan';

/** A fish that lives in the room and pays so much: any, or the one that is named. */
export function preyOf(room: number, [least, most]: readonly [number, number], world: World, only?: string) {
  const board = zIndexes[room] ?? {};
  const types = (PLANS[room]?.company ?? []).flatMap(({ comers }) => comers.map(({ type }) => type));
  const fits = [...new Set(types)].filter((type) => {
    const pays = Number.parseInt(board[type]?.[0] ?? '0', 10);
    return pays >= least && pays <= most && (!only || String(type) === only);
  });
  return fits.length ? world.pick(fits) : undefined;
}
