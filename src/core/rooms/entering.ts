// The way from the hall to a table, whatever was tapped: one at a time, and the player sees that it is under way.

import { platform } from '#engine/platform';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { room } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { loginToGame, loginToRoomById } from './roomEntry';

const NOTICE = 'enterRoom';

/** Milliseconds between two looks at whether the way has ended. */
const WATCH = 100;

async function oneAtATime(enter: () => unknown) {
  if (room.isLoggingInToGame || notices.checkMask(NOTICE)) return;
  notices.popToast(Language.lang('loading_enterRoom'), NOTICE);
  try {
    await enter();
  } finally {
    endNotice();
  }
}

/** Once the way has ended: in a refusal, without an answer, or in another scene. */
function endNotice() {
  if (!room.isLoggingInToGame) return notices.closeToast(NOTICE);
  platform.after(WATCH, endNotice);
}

/** By the rules of the room, or with a word why not. */
export const enterRoom = (type: number) => oneAtATime(() => loginToRoomById(type));

/** Straight to a server, at a table of the player's choice or at any; the server decides who may enter. */
export const enterServer = (serverId: number, seat: { tableId?: number; quickSit?: boolean } = {}) =>
  oneAtATime(() => {
    Object.assign(room, seat);
    loginToGame(serverId, { onFail: () => tellPlayer(Language.lang('timeout_net_error')) });
  });
