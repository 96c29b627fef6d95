// What a server refuses on the socket: its words are shown, and the command that failed decides where the player goes.

import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { notices } from '../base/notices';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import { ErrorCode } from '../proto/ErrorCode';
import type { Answer } from '../proto/messages';
import { ConnectionManager } from '../session/ConnectionManager';
import { gotoScene, loginOut } from '../session/changeScene';
import { WebSocketUtil } from './WebSocketUtil';

declare module '#engine/events' {
  interface Payloads {
    ERROR_SIGN_UP: [];
  }
}

type ErrorMsg = Answer<ClientCmd.ERROR_OR_EXCEPTION>;

interface Consequence {
  /** The connection is of no use any more. */
  closes?: boolean;
  /** Shown above everything else. */
  urgent?: boolean;
  /** After the player has read it. */
  next?: () => void;
}

/** Where a message stands above all pop-ups; not every scene has it. */
export const errorNode = () => stage.scene?.find('Canvas/errorNode');

const toLogin = () => gotoScene(ConstantVals.LOGINSCENENAME);

function consequenceOf({ errorcode, cmd }: ErrorMsg): Consequence {
  if (errorcode === ErrorCode.SYS_SESSION_EXPIRY) return { closes: true, urgent: true, next: toLogin };
  switch (cmd) {
    case ClientCmd.GAME_LOGIN_GAME_SERVER:
    case ClientCmd.GAME_SIT_DOWN:
      // who is not at a table yet stays where he is
      return ConnectionManager.instance.isInGame ? { urgent: true, next: loginOut } : {};
    case ClientCmd.GAMESERVER_NOW_ENTER_ROOM: // the line was cut on the way to the table: the seat is lost
      return { urgent: true, next: loginOut };
    case ClientCmd.GAME_MATCH_BEGIN: // the match that the player waits for does not take place
      return { next: loginOut };
    case ClientCmd.GAME_SING_UP:
      return { next: () => bus.emit(ConstantVals.ERROR_SIGN_UP) };
    case ClientCmd.GAME_LOGIN_LGOIN_SERVER:
      return { closes: true, urgent: true, next: toLogin };
    case ClientCmd.GAMESERVER_SYNC:
      return { urgent: true, next: toLogin };
    default:
      return {};
  }
}

export function errorException(error: ErrorMsg) {
  console.warn(`The server refuses ${error.cmd}: ${error.errorcode} ${error.msg}`);
  notices.closeToast();
  const { closes, urgent, next } = consequenceOf(error);
  if (closes) WebSocketUtil.closeSocket();
  const box = tellPlayer(error.msg, next, urgent ? errorNode() : undefined);
  if (box && error.errorcode === ErrorCode.PLAYER_IS_OTHER_LOGIN) box.zIndex++;
}
