// The classic room that suits a player best: where his seat waits, else the highest that his cannon and his gold open.

import { PlayerData } from '../player/PlayerData';
import { room } from '../player/room';
import { checkHideRoom, roomRules } from './rooms';

const CLASSIC = [4, 3, 2, 1];

/** Nothing when none does, or as long as too little is known. */
export async function defaultRoom() {
  if (CLASSIC.includes(room.seatWaitsIn)) return room.seatWaitsIn;
  const rules = await roomRules();
  const listed = room.roomListResp?.loginServerGameTypeItems ?? [];
  for (const roomType of CLASSIC) {
    const rule = rules?.[roomType];
    if (!rule || !listed.some(({ typeid }) => typeid === roomType) || (await checkHideRoom(roomType)) !== 1) continue;
    const [cannon, gold] = [PlayerData.getUnLockedCannon(), PlayerData.getGold()];
    const tooRich = roomType === 1 && gold > rule.joinGoldMax;
    if (cannon >= rule.joinCannon && gold >= rule.joinGold && !tooRich) return roomType;
  }
  return undefined;
}
