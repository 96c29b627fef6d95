// Takes the player to the table of a contest after he has signed up; if he sits at another table, he leaves that first.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { ask } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { cancelMatchOfEight, leaveTable, takeSeat } from '#core/rooms/changeRoom';
import { gotoScene, loginOut } from '#core/session/changeScene';
import { bus } from '#engine/events';
import type { Owner } from '#engine/owner';

/** Results that may come before the table's scene has loaded. They are kept, and the table reads them when it is there. */
export const CONTEST_RESULTS = [ClientCmd.GAME_ARENA_QMS_RESULT, ClientCmd.GAME_ARENA_DJS_RESULT] as const;

/** News of the match that the waiting room and the table need. They may come before that screen is there. */
const TOLD = [
  ClientCmd.GAME_MATCH_INFO,
  ClientCmd.GAME_MATCH_CHANGE_COUNT,
  ClientCmd.GAME_MATCH_BEGIN,
  ClientCmd.GAME_MATCH_ENTER_INFO,
  ClientCmd.GAME_MATCH_CHANGE_RANK,
  ClientCmd.GAME_MATCH_RESULT,
] as const;
/** Forgets the news of the last match, and keeps those of the next one until a screen reads them. */
function awaitNews() {
  for (const cmd of TOLD) PlayerData.registerData(cmd, true);
}

/** The `result` of signing up. */
const DONE = 1;
let signUps = 0;

/**
 * Signs up for a match of eight, and gives the player's place in it; null after a refusal. If the answer is late, or its owner has
 * gone, he gets no place and has his fee back, unless he has signed up once more since.
 */
export async function signUpForEight(owner: Owner) {
  awaitNews();
  const number = ++signUps;
  const place = await ask(ClientCmd.GAME_MATCH_SINGUP, {});
  if (place?.result === DONE && owner.isValid) return place;
  if (place === null) return null;
  if (number === signUps) cancelMatchOfEight();
  return undefined;
}

/**
 * Takes the player to the table that he got when he signed up. False if that fails: the player has been told, and is still
 * where he was, or in the hall if he had already left his table.
 */
export async function enterContestRoom(serverId: number, onWay?: () => void) {
  const isInHall = !room.checkInGame();
  if (isInHall) {
    room.wishAnew();
  } else if (!(await leaveTable())) {
    tellPlayer(Language.lang('enterRoom_fail1'), loginOut);
    return false;
  }
  for (const cmd of CONTEST_RESULTS) PlayerData.registerData(cmd, true);
  if (await takeSeat(serverId)) {
    await gotoScene(ConstantVals.GAMESCENENAME, onWay);
    return true;
  }
  tellPlayer(Language.lang('enterRoom_fail'), isInHall ? undefined : loginOut);
  return false;
}

/**
 * The same for a match of eight. If the server names no table, the match has not begun: then the player goes to its waiting
 * room.
 */
export async function enterMatchOfEight(serverId: number) {
  // kept from now on: he may change his mind on the way, but what he cancelled before he signed up is over
  PlayerData.registerData(ClientCmd.GAME_MATCH_CANCEL, true);
  const onWay = () => {
    room.eightMatch = true;
    room.isCmdComplete = true;
    bus.emit('cmdComplete'); // Spare: nobody listens
  };
  if (serverId) return enterContestRoom(serverId, onWay);
  if (!room.checkInGame()) {
    room.wishAnew();
  } else if (!(await leaveTable())) {
    cancelMatchOfEight();
    tellPlayer(Language.lang('enterRoom_fail1'), loginOut);
    return false;
  }
  room.gameTypeId = GameTypeId.otherArena;
  Object.assign(GameUtil.instance, { myChairInfo: null, myChairId: -1 }); // others may sit on his former chair now
  await gotoScene(ConstantVals.GAMESCENENAME, onWay);
  return true;
}

/** Asks a player who sits at a table whether he wants to leave it for the contest. */
export const askToJoin = (join: () => void, stay?: () => void) =>
  askPlayer(Language.lang('ArenaAllPeople_jump'), ['arena_join', join], ['arena_stay', stay]);
