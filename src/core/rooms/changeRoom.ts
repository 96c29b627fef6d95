// From one table straight to the next, without a way through the hall.

import { alive } from '#engine/owner';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { errorNode } from '../line/errors';
import { WebSocketUtil } from '../line/WebSocketUtil';
import { ask, tell } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { room } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import { gotoScene, loginOut } from '../session/changeScene';
import { onlyLoginToGame, onlySitDown } from './roomEntry';

/** Gives up the seat and takes one on another server. Who loses the old one without getting a new one is told so, and ends in the hall. */
export async function changeRoom(serverId: number) {
  cancelMatchOfEight();
  if (!(await leaveTable())) return giveUp('enterRoom_fail1');
  if (await takeSeat(serverId)) void gotoScene(ConstantVals.GAMESCENENAME);
  else giveUp('enterRoom_fail');
}

/**
 * Who goes elsewhere does not wait for a match of eight: he would pay for one that he never sees. Without a line, the server knows
 * that by itself.
 */
export function cancelMatchOfEight() {
  if (WebSocketUtil.getWebSocketUtil().checkOpen()) tell(ClientCmd.GAME_MATCH_CANCEL, {});
}

/** Gives up the seat. From then on, nothing but what is forced is sent to a table until the scene has changed. */
export function leaveTable() {
  room.wishAnew();
  const left = ask(ClientCmd.GAME_LEAVE_ROOM);
  GameUtil.instance.netClose = true;
  return alive(left, room.wish);
}

/** True once the player has a seat on that server; the caller changes the scene. */
export const takeSeat = (serverId: number) =>
  new Promise<boolean>((resolve) => {
    const failed = () => resolve(false);
    const sitDown = () => onlySitDown((seat) => resolve(!!seat), failed);
    onlyLoginToGame(serverId, (user) => (user ? sitDown() : failed()), failed);
  });

const giveUp = (words: string) => void tellPlayer(Language.lang(words), loginOut, errorNode());
