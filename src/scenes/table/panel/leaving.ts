// Leaving the table: asks the player first, and then goes to the hall, even if the server does not answer.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { StorageKeys } from '#core/base/StorageKeys';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId, room } from '#core/player/room';
import { askPlayer } from '#core/popups/messageBox';
import { leaveTable } from '#core/rooms/changeRoom';
import { loginOut } from '#core/session/changeScene';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';

/** How leaving is counted for statistics, by room. Contests and the warhead room are not counted. */
const COUNTERS: Readonly<Record<number, readonly [event: string, label: string]>> = {
  [GameTypeId.energy]: ['A_GameMenuLeaveBtnEnergy', '新能量场房间内退出按钮'],
  [GameTypeId.glacier]: ['A_GameMenuLeaveBtnGlacier', '新冰川场房间内退出按钮'],
  [GameTypeId.tribalWar]: ['A_GameMenuLeaveBtnTribal', '新部落场房间内退出按钮'],
};
const CLASSIC = ['A_GameMenuLeaveBtn', '新经典场房间内退出按钮'] as const;

export function countLeaving() {
  const counter = room.checkNormalMatch() ? CLASSIC : COUNTERS[room.gameTypeId];
  if (counter) umCounter(...counter);
}

/** What leaving means: a match that has begun is not lost. */
function question() {
  if (room.checkEightArena()) return 'exit_matchOfEight';
  return room.checkArena() ? 'exit_contest' : 'exit_game_desc';
}

/** Asks the player, and returns the message box. */
export const askToLeave = () =>
  askPlayer(
    Language.lang(question()),
    ['game_leave', () => void leave()],
    ['game_playOn', () => bus.emit(ConstantVals.HIDE_GAME_MENUNODE, true)],
  );

async function leave() {
  platform.storage.setItem(StorageKeys.IS_FIRST_EXITGAME, '1');
  PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.NORMAL_LEAVE);
  room.isExchangingScene = true;
  await leaveTable();
  loginOut();
}
