// The way to a table: pick a server for the room, log in there, sit down, change the scene.

import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { StorageKeys } from '../base/StorageKeys';
import { stored } from '../base/stored';
import { WebSocketUtil } from '../line/WebSocketUtil';
import { tell } from '../net/requests';
import { recordGameInfo } from '../player/choices';
import { GameUtil } from '../player/GameUtil';
import { LoginManager } from '../player/LoginManager';
import { room } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { ConnectionManager } from '../session/ConnectionManager';
import { gotoScene } from '../session/changeScene';
import { countRefusal, refuseRoom } from './refusals';
import { checkJoinRoom, Entry, LAST_ORDINARY_ROOM } from './rooms';

declare module '#engine/events' {
  interface Payloads {
    cmdComplete: [];
    LOGINGAMESUCCESS: [];
    EIGHT_MATCH_START: [];
  }
}

/** Null when the server refuses: its words have been shown then. */
type GameLogin = Answer<ClientCmd.GAME_LOGIN_GAME_SERVER> | null;
type SitDown = Answer<ClientCmd.GAME_SIT_DOWN>;

/** Brings the player into a kind of room, or says why not. */
export async function loginToRoomById(typeId: number, onFail?: () => void) {
  const refuse = (tell: () => void) => {
    room.forgetTable();
    tell();
    onFail?.();
  };
  const noNet = () => refuse(() => tellPlayer(Language.lang('timeout_net_error')));
  const server = room.roomInfoResp?.serverRoomInfoItems.find(({ roomType }) => roomType === typeId);
  if (!server) return refuse(() => tellPlayer(Language.lang('enterRoomFail')));
  const joining = await checkJoinRoom(typeId);
  if (joining.result !== Entry.free) {
    countRefusal(joining, server);
    return refuse(() => refuseRoom(joining, server));
  }
  GameUtil.instance.setRightStartId(server.servierId);
  if (!WebSocketUtil.getWebSocketUtil().checkOpen()) return noNet();
  if (room.isLoggingInToGame) return onFail?.(); // the first entry goes on
  loginToGame(server.servierId, { onFail: noNet });
}

interface EntryOptions {
  onAnswer?: (answer: GameLogin) => void;
  /** The server did not answer. */
  onFail?: () => void;
  /** What was said before is shown in another colour. */
  markChat?: boolean;
}

/** Logs in on a game server, sits down and goes to the table. One entry at a time. */
export function loginToGame(serverId: number, { onAnswer, onFail, markChat }: EntryOptions = {}) {
  if (room.isLoggingInToGame) return;
  room.wishAnew();
  room.isLoggingInToGame = true;
  const answered = (answer: GameLogin) => {
    onAnswer?.(answer);
    if (!answer) {
      room.seatWaitsIn = 0; // not any more
      return entryFailed();
    }
    room.lastServerid = serverId;
    if (markChat) markOldChat();
    sitDown((seat) => (seat ? sitDownResp(seat) : entryFailed()), failed);
  };
  const failed = () => {
    entryFailed();
    onFail?.();
  };
  loginOnServer(serverId, answered, failed);
}

/** The player has a seat: the scene follows. */
export function sitDownResp(seat: SitDown) {
  const { isReconnecting } = LoginManager;
  noteSeat(seat);
  if (isReconnecting) {
    bus.emit(ConstantVals.LOGINGAMESUCCESS); // Spare: nobody listens
  } else {
    room.isCmdComplete = true;
    bus.emit('cmdComplete'); // Spare: nobody listens
  }
  if (room.checkEightArena()) bus.emit(ConstantVals.EIGHT_MATCH_START);
  const entered = () => {
    room.isLoggingInToGame = false;
  };
  if (ConnectionManager.instance.isInGame) entered();
  else gotoScene(ConstantVals.GAMESCENENAME, entered);
}

/** Only the login on a game server, even while the line to the table is held closed. */
export function onlyLoginToGame(serverId: number, onAnswer: (answer: GameLogin) => void, onFail?: () => void) {
  loginOnServer(serverId, onAnswer, onFail, true);
}

/** Only the seat; the caller changes the scene. */
export function onlySitDown(onAnswer: (seat: SitDown | null) => void, onFail?: () => void) {
  const answered = (seat: SitDown | null) => {
    if (seat) noteSeat(seat);
    onAnswer(seat);
  };
  sitDown(answered, onFail, true);
}

function loginOnServer(serverId: number, onAnswer: (answer: GameLogin) => void, onFail?: () => void, force = false) {
  const ticket = { serverId, token: GameUtil.instance.token ?? '' };
  const { ifWanted } = room.wish;
  WebSocketUtil.sendGameMsg(ClientCmd.GAME_LOGIN_GAME_SERVER, ticket, ifWanted(onAnswer), ifWanted(onFail), force);
}

function sitDown(onAnswer: (seat: SitDown | null) => void, onFail?: () => void, force = false) {
  const { tableId, quickSit } = room;
  const place = tableId === -1 ? { quickSit } : { tableId, quickSit };
  room.skillData = null;
  room.forgetTable();
  const silent = () => {
    tell(ClientCmd.GAME_LEAVE_ROOM); // he may have got it all the same
    onFail?.();
  };
  const { ifWanted } = room.wish;
  WebSocketUtil.sendGameMsg(ClientCmd.GAME_SIT_DOWN, place, ifWanted(onAnswer), ifWanted(silent), force);
}

function noteSeat(seat: SitDown) {
  LoginManager.isReconnecting = false; // the player has a seat again
  room.gameTypeId = seat.roomTypeId;
  room.seatWaitsIn = 0;
  if (seat.roomTypeId <= LAST_ORDINARY_ROOM) recordGameInfo(seat.roomTypeId);
  GameUtil.instance.myChairInfo = seat;
  GameUtil.instance.myChairId = seat.chairId; // the first news may come before the table is shown
}

function entryFailed() {
  room.isLoggingInToGame = false;
  room.forgetTable();
}

function markOldChat() {
  const marked = stored<object[]>(StorageKeys.PLAYERCHATRECORD, []).map((line) => ({ ...line, colorType: 3 }));
  platform.storage.setItem(StorageKeys.PLAYERCHATRECORD, JSON.stringify(marked));
}
