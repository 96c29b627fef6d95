// All tables of all rooms: opened when somebody comes, closed when the last one leaves.

import type { Player } from './player';
import { Refusal } from './refusal';
import { type Contest, type Place, type Seat, Table } from './table';

/** Each room type has so many servers, each with so many tables. */
const SERVERS = 2;
const TABLES = 12;

/** A room's servers are counted from 0. Those from this one on belong to contests. */
const FIRST_CONTEST_SERVER = 50;

const serverIdOf = (roomType: number, index = 0) => roomType * 100 + index + 1;
export const roomTypeOf = (serverId: number) => Math.floor(serverId / 100);
export const serversOf = (roomType: number) => Array.from({ length: SERVERS }, (_, i) => serverIdOf(roomType, i));

export class Rooms {
  private readonly open = new Map<string, Table>();
  /** Contests under way, by the number of their server. No list shows those servers to players. */
  private readonly doors = new Map<number, Contest>();

  /** Opens the tables of a contest, and gives the number of the server to log in to: one where nobody sits since a former one. */
  openContest(roomType: number, contest: Contest) {
    let serverId = serverIdOf(roomType, FIRST_CONTEST_SERVER);
    while (this.doors.has(serverId) || this.tables.some((table) => table.serverId === serverId)) serverId++;
    this.doors.set(serverId, contest);
    return serverId;
  }

  /** Nobody can log in any more. Players who sit there may stay. */
  closeContest(serverId: number) {
    this.doors.delete(serverId);
  }

  /** Whether a player may log in to that server: contests admit their own players only. */
  admits(serverId: number, player: Player) {
    return serversOf(roomTypeOf(serverId)).includes(serverId) || !!this.doors.get(serverId)?.admits(player);
  }

  /** The server of the match that runs by the clock, and goes on without him if he is not there. */
  matchOf(player: Player) {
    return [...this.doors].find(([, contest]) => contest.ends && contest.admits(player))?.[0];
  }

  get tables() {
    return [...this.open.values()];
  }

  /** Where a player sits, also while his line is cut. */
  placeOf(player: Player): Place | undefined {
    for (const table of this.open.values()) {
      const seat = table.seatOf(player);
      if (seat) return { table, seat };
    }
    return undefined;
  }

  /** Every table of a server, those that nobody has opened yet included; none if there is no such server. */
  at(serverId: number) {
    if (!serversOf(roomTypeOf(serverId)).includes(serverId) && !this.doors.has(serverId)) return [];
    return Array.from({ length: TABLES }, (_, i) => this.find(serverId, i + 1));
  }

  /** The chosen table, or else the fullest one with a free chair, since company is more fun. */
  choose(serverId: number, tableId?: number) {
    const tables = tableId ? this.at(serverId).filter((table) => table.id === tableId) : this.at(serverId);
    if (!tables.length) throw new Refusal('room_unknown');
    const [best] = tables.filter((table) => table.free > 0).sort((a, b) => a.free - b.free || a.id - b.id);
    if (!best) throw new Refusal('room_full');
    return best;
  }

  sit(table: Table, seat: Seat) {
    table.chairs[seat.chairId] = seat;
    this.open.set(`${table.serverId}/${table.id}`, table);
  }

  /** A table that the last player leaves is forgotten, with its sea and its robots. */
  rise(table: Table, seat: Seat) {
    if (table.chairs[seat.chairId] === seat) table.chairs[seat.chairId] = undefined;
    if (!table.seats.some(({ player }) => player)) this.open.delete(`${table.serverId}/${table.id}`);
  }

  private find(serverId: number, id: number) {
    return (
      this.open.get(`${serverId}/${id}`) ?? new Table(roomTypeOf(serverId), serverId, id, this.doors.get(serverId))
    );
  }
}
