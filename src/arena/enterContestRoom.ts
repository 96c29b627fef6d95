// The way from a sign-up to the table of a contest: out of the room that the player may sit in, and into the other.
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { ask } from '../net/requests';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import { GameUtil } from '../session/GameUtil';
import { LoginManger } from '../session/LoginManger';

const toHall = () => void GameUtil.gotoScene(ConstantVals.HALLSCENENAME);

/** Asks to leave the table; until the scene changes, only what is forced goes out to one. */
export function leaveTable() {
  const left = ask(ClientCmd.GAME_LEAVE_ROOM);
  GameUtil.instance.netClose = true;
  return left;
}

/**
 * Goes to the table that a sign-up has led to. False when that has failed; the player knows then, and stays where he was,
 * or goes to the hall if he has left his table already.
 */
export async function enterContestRoom(serverId: number, leaves = LoginManger.checkInGame()) {
  if (leaves && !(await leaveTable())) {
    tellPlayer(Language.lang('enterRoom_fail1'), toHall);
    return false;
  }
  if ((await logIn(serverId)) && (await sitDown())) {
    await GameUtil.gotoScene(ConstantVals.GAMESCENENAME);
    return true;
  }
  tellPlayer(Language.lang('enterRoom_fail'), leaves ? toHall : undefined);
  return false;
}

const logIn = (serverId: number) =>
  new Promise<boolean>((done) => {
    LoginManger.onlyLoginToGame(
      serverId,
      (answer) => done(!!answer),
      () => done(false),
    );
  });

const sitDown = () =>
  new Promise<boolean>((done) => {
    LoginManger.onlySitDown(
      (seat) => done(!!seat),
      () => done(false),
    );
  });
