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
  /** From these on, a room is no longer shown: VIP level, cannon, and the most gold that the player ever had. */
  hideVip: number;
  hideCannon: number;
  hideGold: number;
  /** 0: none of them counts; 1: all must be reached; otherwise one is enough. */
  hideRelation: number;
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

/** 1 shown, -1 outgrown, -2 not for players, -3 unknown, -4 too early to tell. */
export async function checkHideRoom(roomType: number) {
  if (!room.roomInfoResp) return -4;
  const row = (await roomRules())?.[roomType];
  if (!row) return -3;
  if (!row.show) return -2;
  return outgrown(row) ? -1 : 1;
}

export interface Joining {
  /** 1 when the player may enter; otherwise the reason why not. */
  result: number;
  /** The thresholds that belong to the reason. */
  params?: number[];
}

/** -1 not shown, -2 unknown, -3 and -4 cannon too small and too large, -5 and -6 too little and too much gold, -7 VIP. */
export async function checkJoinRoom(roomType: number): Promise<Joining> {
  if (roomType === room.seatWaitsIn) return { result: 1 }; // whatever he has shot or won there meanwhile
  const shown = await checkHideRoom(roomType);
  if (shown !== 1) return { result: shown === -3 ? -2 : -1 };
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
  return !!row && checkHideRoomOnLine(roomType) && joining(row, gold || PlayerData.getGold()).result === 1;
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
  if (PlayerData.getVipLevel() < joinVip) return { result: -7, params: [joinVip] };
  if (cannon < joinCannon) return { result: -3, params: [joinCannon] };
  if (joinCannonMax && cannon > joinCannonMax) return { result: -4 };
  const params = [joinGold, joinGoldMax];
  if (gold < joinGold) return { result: -5, params };
  const excepted = !!cannonUnlockLimit && cannon < cannonUnlockLimit;
  if (joinGoldMax && gold > joinGoldMax && !excepted) return { result: -6, params };
  return { result: 1 };
}
