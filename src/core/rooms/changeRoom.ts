// From one table straight to the next, without a way through the hall.

import type { Component } from '#engine/component';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { errorNode } from '../line/errors';
import { ask } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import { gotoScene } from '../session/changeScene';
import { onlyLoginToGame, onlySitDown } from './roomEntry';

/**
 * Gives up the seat and takes one on another server. Who loses the old one without getting a new one is told so, and ends
 * in the hall. Nothing more happens once `screen`, which wants it, has gone.
 */
export async function changeRoom(screen: Component, serverId: number) {
  const left = ask(ClientCmd.GAME_LEAVE_ROOM);
  GameUtil.instance.netClose = true; // nothing more for the old table
  if (!(await screen.alive(left))) return giveUp('enterRoom_fail1');
  if (await screen.alive(enter(serverId))) void gotoScene(ConstantVals.GAMESCENENAME);
  else giveUp('enterRoom_fail');
}

/** True once the player has a seat there. */
const enter = (serverId: number) =>
  new Promise<boolean>((resolve) => {
    const failed = () => resolve(false);
    const sitDown = () => onlySitDown((seat) => resolve(!!seat), failed);
    onlyLoginToGame(serverId, (user) => (user ? sitDown() : failed()), failed);
  });

const giveUp = (words: string) =>
  void tellPlayer(Language.lang(words), () => void gotoScene(ConstantVals.HALLSCENENAME), errorNode());
