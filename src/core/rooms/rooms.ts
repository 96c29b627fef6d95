// Which rooms a player sees, and which he may enter, by the server's table.

import { cachedTable, getJsonByFileName } from '../base/tables';
import { PlayerData } from '../player/PlayerData';
import { room } from '../player/room';
import { RoomIntroduceData } from './RoomIntroduceData';

/** Rooms up to this number are open to everybody: quick start leads there, and the player's last one is remembered. */
export const LAST_ORDINARY_ROOM = 8;

/** A threshold of 0 does not count. */
export interface RoomBaseInfoRow {
  /** Whether there is such a room at all. */
  show: boolean;

  // who has reached these has outgrown the room, which is no longer shown
  hideVip: number;
  hideCannon: number;
  /** The most gold that the player ever had. */
  hideGold: number;
  /** 0: none of them counts; 1: all must be reached; otherwise one is enough. */
  hideRelation: number;

  // what it takes to enter
  joinVip: number;
  joinCannon: number;
  joinCannonMax: number;
  joinGold: number;
  joinGoldMax: number;
  /** A player with too much gold may still enter while his cannon is below this. */
  cannonUnlockLimit: number;
}

type Rooms = Record<string, RoomBaseInfoRow>;

const TABLE = 'roombaseinfo';

/** What each room asks for, by its type; nothing when the table cannot be had. */
export const roomRules = () => getJsonByFileName<Rooms>(TABLE);

/** Whether a player sees a room, or why not. */
export const Sight = { shown: 1, outgrown: -1, notForPlayers: -2, unknown: -3, tooEarly: -4 } as const;

/** One of `Sight`. */
export async function checkHideRoom(roomType: number) {
  if (!room.roomInfoResp) return Sight.tooEarly;
  const row = (await roomRules())?.[roomType];
  if (!row) return Sight.unknown;
  if (!row.show) return Sight.notForPlayers;
  return outgrown(row) ? Sight.outgrown : Sight.shown;
}

/** Whether a player may enter a room, or why not. */
export const Entry = {
  free: 1,
  notShown: -1,
  unknown: -2,
  cannonTooSmall: -3,
  cannonTooLarge: -4,
  tooLittleGold: -5,
  tooMuchGold: -6,
  vipTooLow: -7,
} as const;

export interface Joining {
  /** One of `Entry`. */
  result: number;
  /** The thresholds that belong to the reason. */
  params?: number[];
}

export async function checkJoinRoom(roomType: number): Promise<Joining> {
  if (roomType === room.seatWaitsIn) return { result: Entry.free }; // whatever he has shot or won there meanwhile
  const shown = await checkHideRoom(roomType);
  if (shown === Sight.unknown) return { result: Entry.unknown };
  if (shown !== Sight.shown) return { result: Entry.notShown };
  return joining(cachedTable<Rooms>(TABLE)![roomType]!, PlayerData.getGold());
}

/** Whether a room is shown, as far as is known at this moment. */
export function checkHideRoomOnLine(roomType: number) {
  const row = cachedTable<Rooms>(TABLE)?.[roomType];
  return !!room.roomInfoResp && !!row?.show && !outgrown(row);
}

/** Whether a player may enter with that much gold, as far as is known at this moment. */
export function checkGuideOpenRoom(roomType: number, gold = 0) {
  const row = cachedTable<Rooms>(TABLE)?.[roomType];
  return !!row && checkHideRoomOnLine(roomType) && joining(row, gold || PlayerData.getGold()).result === Entry.free;
}

/** How the hall presents a room; nothing when the server does not say. */
export const getRoomIntroduceInfo = (roomType: number) =>
  RoomIntroduceData.data.find(({ RoomID }) => Number(RoomID) === roomType);

export const checkRoomIntroduceOpen = (roomType: number) => getRoomIntroduceInfo(roomType)?.Show === '1';

function outgrown({ hideVip, hideCannon, hideGold, hideRelation }: RoomBaseInfoRow) {
  if (!hideRelation) return false;
  const reached = [
    !!hideVip && PlayerData.getVipLevel() >= hideVip,
    !!hideCannon && PlayerData.getUnLockedCannon() >= hideCannon,
    !!hideGold && PlayerData.getHistoryGold() >= hideGold,
  ];
  return hideRelation === 1 ? reached.every(Boolean) : reached.some(Boolean);
}

function joining(row: RoomBaseInfoRow, gold: number): Joining {
  const { joinVip, joinCannon, joinCannonMax, joinGold, joinGoldMax, cannonUnlockLimit } = row;
  const cannon = PlayerData.getUnLockedCannon();
  if (PlayerData.getVipLevel() < joinVip) return { result: Entry.vipTooLow, params: [joinVip] };
  if (cannon < joinCannon) return { result: Entry.cannonTooSmall, params: [joinCannon] };
  if (joinCannonMax && cannon > joinCannonMax) return { result: Entry.cannonTooLarge };
  const params = [joinGold, joinGoldMax];
  if (gold < joinGold) return { result: Entry.tooLittleGold, params };
  const excepted = !!cannonUnlockLimit && cannon < cannonUnlockLimit;
  if (joinGoldMax && gold > joinGoldMax && !excepted) return { result: Entry.tooMuchGold, params };
  return { result: Entry.free };
}
