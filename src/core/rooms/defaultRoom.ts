// The classic room that suits a player best: the highest that his cannon and his gold open.

import { LoginManager } from '../player/LoginManager';
import { PlayerData } from '../player/PlayerData';
import { checkHideRoom, roomRules } from './rooms';

const CLASSIC = [4, 3, 2, 1];

/** Nothing when none does, or as long as too little is known. */
export async function defaultRoom() {
  const rules = await roomRules();
  const listed = LoginManager.roomListResp?.loginServerGameTypeItems ?? [];
  for (const room of CLASSIC) {
    const rule = rules?.[room];
    if (!rule || !listed.some(({ typeid }) => typeid === room) || (await checkHideRoom(room)) !== 1) continue;
    const [cannon, gold] = [PlayerData.getUnLockedCannon(), PlayerData.getGold()];
    const tooRich = room === 1 && gold > rule.joinGoldMax;
    if (cannon >= rule.joinCannon && gold >= rule.joinGold && !tooRich) return room;
  }
  return undefined;
}
