// The rooms: who may enter, what a shot may cost there, and what the sea gives back. Rules of thumb: a classic room asks for
// a thousand shots of the cannon that opens it, which last for an hour and a quarter of shooting even if nothing else comes
// in; the warhead room for a thousand of the smallest shots there, and its refusal names that sum. The first room takes
// everybody who is poor or has a small cannon, so no player ever stands outside.

import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { ErrorCode } from '#core/proto/ErrorCode';
import type { RoomBaseInfoRow } from '#core/rooms/rooms';
import { Refusal } from '../core/refusal';
import { called } from '../core/translate';
import { cannonLadder, secondaryLadder } from './cannons';
import { keyed } from './keyed';

const {
  GAME_SERVER_LOGON_ERROR_ROOMCONF,
  GAME_SERVER_LOGON_ERROR_VIP,
  GAME_SERVER_LOGON_ERROR_CANNONLOW,
  GAME_SERVER_LOGON_ERROR_CANNONUP,
  GAME_SERVER_LOGON_ERROR_SCORELOW,
  GAME_SERVER_LOGON_ERROR_SCOREUP,
} = ErrorCode;

/** A room as clients know it, and what else the server goes by. */
export interface RoomRow extends RoomBaseInfoRow {
  roomType: number;
  roomName: string;
  /** What a shot costs there, at least and at most. */
  minCannon: number;
  maxCannon: number;
  /** 1: the player may choose his table. */
  selectSit: number;
}

/** The energy room is played with magic stones and the second cannon. */
export const ENERGY_ROOM = GameTypeId.energy;

/** What shots are paid with there, and what they win. */
export const coinOf = (room: number) => (room === ENERGY_ROOM ? ITEM.magicStone : ITEM.gold);

const room = (roomType: number, rest: Partial<RoomRow>): RoomRow => ({
  roomType,
  roomName: called(`room_${roomType}`),
  show: true,
  hideVip: 0,
  hideCannon: 0,
  hideGold: 0,
  hideRelation: 0,
  joinVip: 0,
  joinCannon: 0,
  joinCannonMax: 0,
  joinGold: 0,
  joinGoldMax: 0,
  cannonUnlockLimit: 0,
  minCannon: 1,
  maxCannon: 10_000,
  selectSit: 0,
  ...rest,
});

// A newly opened room is offered once, together with all that stand before it here: each has to ask for a higher cannon
// than the last.
export const ROOMS: readonly RoomRow[] = [
  room(GameTypeId.novice, { joinCannon: 1, joinGoldMax: 200_000, cannonUnlockLimit: 100, maxCannon: 100 }),
  room(GameTypeId.treasure, {
    joinCannon: 100,
    joinGold: 100_000,
    joinGoldMax: 5_000_000,
    cannonUnlockLimit: 300,
    minCannon: 10,
    maxCannon: 1000,
    selectSit: 1,
  }),
  room(GameTypeId.dragonPalace, { joinCannon: 300, joinGold: 300_000, minCannon: 30, maxCannon: 3000, selectSit: 1 }),
  room(GameTypeId.abyss, { joinCannon: 500, joinGold: 500_000, minCannon: 50, selectSit: 1 }),
  room(GameTypeId.allPeopleArena, {}),
  room(GameTypeId.bigAwardArena, {}),
  room(GameTypeId.otherArena, {}),
  room(GameTypeId.bomb, { joinVip: 3, joinCannon: 1000, joinGold: 50_000, minCannon: 50 }),
  room(ENERGY_ROOM, { joinVip: 1, joinCannon: 700, minCannon: 100 }),
  room(GameTypeId.glacier, { joinCannon: 1000, joinGold: 1_000_000, minCannon: 100 }),
  room(GameTypeId.tribalWar, { joinCannon: 1500, joinGold: 1_500_000, minCannon: 100 }),
];

/** `roombaseinfo` */
export const ROOM_TABLE = keyed(ROOMS, 'roomType');

export const roomRow = (roomType: number): RoomRow | undefined => ROOM_TABLE[roomType];

/** What a shot may cost in a room, from the least to the most. */
export function multiplesOf({ roomType, minCannon, maxCannon }: RoomRow) {
  const ladder = roomType === ENERGY_ROOM ? secondaryLadder : cannonLadder;
  return ladder.filter((multiple) => multiple >= minCannon && multiple <= maxCannon);
}

/** What counts at the door of a room. */
interface Visitor {
  readonly vip: number;
  readonly cannon: number;
  readonly gold: number;
  readonly topGold: number;
}

function isHidden({ show, hideRelation, hideVip, hideCannon, hideGold }: RoomRow, { vip, cannon, topGold }: Visitor) {
  if (!show || !hideRelation) return !show;
  const reasons = [hideVip && vip >= hideVip, hideCannon && cannon >= hideCannon, hideGold && topGold >= hideGold];
  return hideRelation === 1 ? reasons.every(Boolean) : reasons.some(Boolean);
}

/** Why somebody may not enter. Nothing when he may. */
export function refusalOf(row: RoomRow, visitor: Visitor): Refusal | undefined {
  const { vip, cannon, gold } = visitor;
  const { joinVip, joinCannon, joinCannonMax, joinGold, joinGoldMax, cannonUnlockLimit } = row;
  if (isHidden(row, visitor)) return new Refusal('room_closed', [], GAME_SERVER_LOGON_ERROR_ROOMCONF);
  if (vip < joinVip) return new Refusal('enterRoom_error7', [joinVip], GAME_SERVER_LOGON_ERROR_VIP);
  if (cannon < joinCannon) return new Refusal('enterRoom_error3', [joinCannon], GAME_SERVER_LOGON_ERROR_CANNONLOW);
  if (joinCannonMax && cannon > joinCannonMax) {
    return new Refusal('enterRoom_error4', [], GAME_SERVER_LOGON_ERROR_CANNONUP);
  }
  if (gold < joinGold) return new Refusal('enterRoom_error8', [joinGold], GAME_SERVER_LOGON_ERROR_SCORELOW);
  if (joinGoldMax && gold > joinGoldMax && cannon >= cannonUnlockLimit) {
    return new Refusal('enterRoom_error5', [joinGoldMax], GAME_SERVER_LOGON_ERROR_SCOREUP);
  }
  return undefined;
}

/**
 * The part of the gold shot into a sea that comes back out of it, fish and drops together. About 7 % of it are things, and
 * swings ruin some whom the odds alone would not: so most players own more after an hour, and few have nothing. The first
 * room is kinder, so that a beginner's gold grows until he leaves it. `npm run bench economy` plays all of it.
 */
export const paybackOf = (roomType: number) => (roomType === GameTypeId.novice ? 1.4 : 1.1);
