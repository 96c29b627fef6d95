// The classic room that suits a player best: where his seat waits, else the highest that his cannon and his gold open.

import { PlayerData } from '../player/PlayerData';
import { GameTypeId, room } from '../player/room';
import { checkHideRoom, type RoomBaseInfoRow, roomRules, Sight } from './rooms';

/** The highest first. */
const CLASSIC: readonly number[] = [GameTypeId.abyss, GameTypeId.dragonPalace, GameTypeId.treasure, GameTypeId.novice];

/** Nothing when none does, or as long as too little is known. */
export async function defaultRoom() {
  if (CLASSIC.includes(room.seatWaitsIn)) return room.seatWaitsIn;
  const rules = await roomRules();
  const listed = room.roomListResp?.loginServerGameTypeItems ?? [];
  for (const roomType of CLASSIC) {
    const rule = rules?.[roomType];
    if (!rule || !listed.some(({ typeid }) => typeid === roomType)) continue;
    if ((await checkHideRoom(roomType)) === Sight.shown && suits(roomType, rule)) return roomType;
  }
  return undefined;
}

function suits(roomType: number, { joinCannon, joinGold, joinGoldMax }: RoomBaseInfoRow) {
  const gold = PlayerData.getGold();
  const isTooRich = roomType === GameTypeId.novice && gold > joinGoldMax;
  return PlayerData.getUnLockedCannon() >= joinCannon && gold >= joinGold && !isTooRich;
}
