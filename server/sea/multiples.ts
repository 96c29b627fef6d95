// The multiple of a seat: what one shot costs there.
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Player } from '../core/player';
import type { Seat, Table } from '../core/table';
import { coinOf, ENERGY_ROOM, multiplesOf, roomRow } from '../tables/rooms';

/** The highest that a player may fire in a room. */
export const unlockedIn = (room: number, { saved }: Player) =>
  room === ENERGY_ROOM ? saved.unlockedSecondaryCannon : saved.unlockedCannon;

export const ladderOf = (room: number) => multiplesOf(roomRow(room)!);

/**
 * The next or the previous multiple; after the last comes the first. The first locked one is among them, so that players see
 * what they can unlock; but not in the energy room, whose cannons show no lock.
 */
export function stepped({ roomType }: Table, { player, multiple }: Seat, up: boolean) {
  const ladder = ladderOf(roomType);
  const unlocked = ladder.filter((one) => one <= unlockedIn(roomType, player!)).length;
  const steps = ladder.slice(0, Math.max(1, roomType === ENERGY_ROOM ? unlocked : unlocked + 1));
  return steps.at((steps.indexOf(multiple) + (up ? 1 : -1)) % steps.length)!;
}

/** The highest that the player can still pay. */
export function payable({ roomType }: Table, { player }: Seat) {
  const most = Math.min(unlockedIn(roomType, player!), player!.count(coinOf(roomType)));
  return ladderOf(roomType).findLast((one) => one <= most) ?? ladderOf(roomType)[0]!;
}

/** Changes it and tells the others; the result is for the one who asked. */
export function setMultiple(table: Table, seat: Seat, multiple: number) {
  seat.multiple = multiple;
  const news = { chartid: seat.chairId, cannon: multiple };
  if (table.roomType === ENERGY_ROOM) table.tell(ClientCmd.CHANGE_SECONDCANNON_MUL_OTHER, news, seat);
  else table.tell(ClientCmd.GAMESERVER_FISHCHANGE_CANNON_OTHER, { issucc: true, ...news }, seat);
  return news;
}
