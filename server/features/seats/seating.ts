// The way to a table: which rooms there are, who may enter, sitting down and getting up.
import { MINUTE } from '#core/base/days';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ErrorCode } from '#core/proto/ErrorCode';
import { type Ask, feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { roomTypeOf, serversOf } from '../../core/rooms';
import type { Session } from '../../core/session';
import { CHAIRS, type Place, placeOf, type Seat, type Table } from '../../core/table';
import { userOf } from '../../core/userOf';
import type { World } from '../../core/world';
import { unlockedIn } from '../../sea/multiples';
import { newsOf } from '../../sea/newsOf';
import { dismiss } from '../../sea/robots';
import { coinOf, multiplesOf, ROOMS, type RoomRow, refusalOf, roomRow } from '../../tables/rooms';
import { vipLevelOf } from '../../tables/vip';

/** A player begins with the highest multiple for which he can pay so many shots. */
const LASTS = 100;
/** Milliseconds that a seat is kept for a player whose connection is lost. */
const SEAT_KEPT = MINUTE;

function sitDown({ world, player, session, body }: Ask<typeof ClientCmd.GAME_SIT_DOWN>) {
  const room = roomRow(roomTypeOf(session?.serverId ?? 0));
  // a contest may have ended since he was let in
  if (!session || !room || !world.rooms.admits(session.serverId, player))
    throw new Refusal('room_unknown', [], ErrorCode.ROOM_NOT_FOUNT);
  leave(session, world);
  const waiting = world.rooms.placeOf(player);
  if (waiting && isMeant(waiting, session.serverId, body.tableId)) return goOn(waiting, session, world);
  if (waiting) getUp(waiting, world);
  const table = world.rooms.choose(session.serverId, body.tableId || undefined);
  const { contest } = table;
  const score = contest && (contest.scoreOf?.(player) ?? { bullets: contest.bullets, points: 0 });
  const multiple = firstMultiple(player, room, table);
  const seat: Seat = { chairId: freeChair(table, world), player, session, multiple, score };
  world.rooms.sit(table, seat);
  session.place = { table, seat };
  table.tell(ClientCmd.GAME_SIT_DOWN_OTHER, newsOf(table, seat), seat);
  welcomeAt(table, seat, world);
  return newsOf(table, seat);
}

/** An empty one, or else that of a robot, which leaves. */
function freeChair(table: Table, world: World) {
  const empty = table.chairs.indexOf(undefined);
  if (empty >= 0) return empty;
  const robot = table.seats.find(({ player }) => !player)!;
  dismiss(table, robot, world);
  return robot.chairId;
}

/** Why a player may not enter a room. Nothing when he may. */
export function refusalFor(player: Player, room: RoomRow) {
  const { unlockedCannon: cannon, topScore: topGold } = player.saved;
  return refusalOf(room, { vip: vipLevelOf(player), cannon, gold: player.gold, topGold });
}

/** The highest that he can pay for a while; where shots cost nothing, the highest that he has. */
function firstMultiple(player: Player, room: RoomRow, { contest }: Table) {
  const multiples = multiplesOf(room);
  const coins = contest && !contest.costsGold ? Number.POSITIVE_INFINITY : player.count(coinOf(room.roomType));
  const most = Math.min(unlockedIn(room.roomType, player), coins / LASTS);
  return multiples.findLast((multiple) => multiple <= most) ?? multiples[0] ?? 1;
}

/**
 * Whether the seat that is kept for the player is one where he wants to sit: at that table, or, if he has named none, anywhere
 * in that kind of room. In a contest it has to be the same match.
 */
function isMeant({ table, seat }: Place, serverId: number, tableId: number) {
  const isThere = table.serverId === serverId && (!tableId || tableId === table.id);
  if (table.contest) return isThere && table.contest.scoreOf?.(seat.player!) === seat.score;
  return isThere || (!tableId && table.roomType === roomTypeOf(serverId));
}

/** The kind of room where a seat is kept for a player whose connection was lost, or where his match still runs. */
function waitsIn(player: Player, { rooms }: World) {
  const place = rooms.placeOf(player);
  const isKept = place && !place.seat.session && rooms.admits(place.table.serverId, player);
  const serverId = isKept ? place.table.serverId : rooms.matchOf(player);
  return serverId && roomTypeOf(serverId);
}

/** He is back: all that he had begun here goes on. */
function goOn(place: Place, session: Session, world: World) {
  const { table, seat } = place;
  waits.delete(seat);
  seat.session = session;
  session.place = place;
  session.serverId = table.serverId;
  table.tell(ClientCmd.GAME_SIT_DOWN_OTHER, newsOf(table, seat), seat);
  welcomeAt(table, seat, world);
  return newsOf(table, seat);
}

/** Who else sits here, and what goes on. */
function welcomeAt(table: Table, seat: Seat, world: World) {
  for (const other of table.seats)
    if (other !== seat) seat.session?.push(ClientCmd.GAME_SIT_DOWN_OTHER, newsOf(table, other));
  world.tell((one) => one.seated?.(seat, table, world));
}

/** `type` of an area whose tables are full; those with plenty of room have 1. */
const CROWDED = 4;

function crowdAt(tables: readonly Table[]) {
  const chairs = tables.length * CHAIRS;
  const free = tables.reduce((sum, table) => sum + table.free, 0);
  const taken = 1 - free / Math.max(1, chairs);
  return Math.min(CROWDED, 1 + Math.floor(taken * CROWDED));
}

/** Gets up, wherever the player sits. */
export function leave(session: Session, world: World, kickout = false) {
  const { place } = session;
  session.place = undefined;
  return place && getUp(place, world, kickout);
}

function getUp({ table, seat }: Place, world: World, kickout = false) {
  waits.delete(seat);
  world.tell((one) => one.left?.(seat, table, world));
  world.rooms.rise(table, seat);
  const news = { chairid: seat.chairId, userId: seat.player?.id, kickout };
  table.tell(ClientCmd.GAME_LEAVE_ROOM_OTHER, news);
  return news;
}

/** What ends the wait of a seat for its player. */
const waits = new WeakMap<Seat, () => void>();

/** The connection is lost, but the game goes on: the seat is kept, and with it all that he has paid for at this table. */
function awaitBack(session: Session, world: World) {
  const { place } = session;
  if (!place) return;
  const { seat } = place;
  session.place = seat.session = undefined;
  const settle = world.payAfter(SEAT_KEPT, () => {
    if (waits.get(seat) !== settle) return;
    getUp(place, world);
    if (!place.table.contest) tellRooms(seat.player!, world); // the hall still offers him the seat; a match waits without one
  });
  waits.set(seat, settle);
}

const openRooms = ({ options: { room } }: World) =>
  ROOMS.filter(({ show, roomType }) => (room ? roomType === room : show));

/** The servers of all rooms, and where a seat or a match waits for him: the hall asks whether he goes there, or no longer does. */
export const tellRooms = (player: Player, world: World) =>
  world.sessionOf(player)?.push(ClientCmd.GAME_ROOM_INFO, {
    serverRoomInfoItems: openRooms(world).flatMap(({ roomType, roomName }) =>
      serversOf(roomType).map((servierId) => ({ roomType, servierId, roomName })),
    ),
    seatWaitsIn: waitsIn(player, world),
  });

export default feature({
  welcome: (session, world) => {
    session.push(ClientCmd.GAME_ROOM_TYPE_LIST, {
      loginServerGameTypeItems: openRooms(world).map(({ roomType, selectSit, minCannon, maxCannon }) => ({
        typeid: roomType,
        selectSit,
        minCannon,
        maxCannon,
      })),
    });
    tellRooms(session.player, world);
  },

  goodbye: awaitBack,

  commands: {
    [ClientCmd.GAME_LOGIN_GAME_SERVER]: ({ world, session, body }) => {
      const player = world.accounts.byToken(body.token);
      if (!session || !player) throw new Refusal('login_again', [], ErrorCode.SYS_SESSION_EXPIRY);
      const room = roomRow(roomTypeOf(body.serverId));
      if (!room) throw new Refusal('room_unknown', [], ErrorCode.ROOM_NOT_FOUNT);
      if (session.player !== player) leave(session, world); // somebody else plays on this line now
      session.admit(player, body.token);
      session.serverId = 0;
      if (!world.rooms.admits(body.serverId, player)) throw new Refusal('room_unknown', [], ErrorCode.ROOM_NOT_FOUNT);
      const refusal = refusalFor(player, room);
      // a player with a seat there was admitted before; his gold may have changed since
      if (refusal && waitsIn(player, world) !== room.roomType) throw refusal;
      session.serverId = body.serverId;
      return { user: userOf(player) };
    },

    [ClientCmd.GAME_SIT_DOWN]: sitDown,

    // The client shows its table now: what it was told right after sitting down came too early to be seen.
    [ClientCmd.GAMESERVER_NOW_ENTER_ROOM]: ({ session, world }) => {
      const { table, seat } = placeOf(session);
      world.tell((one) => one.shown?.(seat, table, world));
      welcomeAt(table, seat, world);
      return undefined;
    },

    [ClientCmd.GAME_LEAVE_ROOM]: ({ session, world }) => (session && leave(session, world)) ?? {},

    [ClientCmd.GAME_SIT_INFO_REQ]: ({ world, body }) => {
      if (!roomRow(body.type)) throw new Refusal('room_unknown', [], ErrorCode.ROOM_NOT_FOUNT);
      return {
        areaInfos: serversOf(body.type).map((serverId, i) => ({
          areaId: i + 1,
          type: crowdAt(world.rooms.at(serverId)),
          tableInfos: world.rooms.at(serverId).map((table) => ({
            serverId,
            tableId: table.id,
            displayId: table.id,
            count: table.chairs.length - table.free,
            totalCount: table.chairs.length,
          })),
        })),
      };
    },

    [ClientCmd.GAME_SIT_INFO_SELECT]: ({ world, player, body }) => {
      const table = world.rooms.at(body.serverId).find(({ id }) => id === body.tableId);
      if (!table) throw new Refusal('room_unknown');
      if (!table.free && !table.seatOf(player))
        throw new Refusal('room_full', [], ErrorCode.GAME_SERVER_ENTERROOMCHARITABLE);
      return { tableId: table.id, serverId: table.serverId };
    },
  },
});
