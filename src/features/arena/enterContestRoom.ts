// The way from a sign-up to the table of a contest: out of the room that the player may sit in, and into the other.

import { ConstantVals } from '../../core/base/ConstantVals';
import { Language } from '../../core/base/Language';
import { ask, tell } from '../../core/net/requests';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { GameTypeId, room } from '../../core/player/room';
import { askPlayer, tellPlayer } from '../../core/popups/messageBox';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { onlyLoginToGame, onlySitDown } from '../../core/rooms/roomEntry';
import { gotoScene } from '../../core/session/changeScene';
import { bus } from '../../engine/events';

/** They may come before the table is there, which looks for them. */
export const CONTEST_RESULTS = [ClientCmd.GAME_ARENA_QMS_RESULT, ClientCmd.GAME_ARENA_DJS_RESULT] as const;

const toHall = () => void gotoScene(ConstantVals.HALLSCENENAME);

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
export async function enterContestRoom(serverId: number, leaves = room.checkInGame(), onWay?: () => void) {
  if (leaves && !(await leaveTable())) {
    tellPlayer(Language.lang('enterRoom_fail1'), toHall);
    return false;
  }
  for (const cmd of CONTEST_RESULTS) PlayerData.registerData(cmd, true);
  if ((await logIn(serverId)) && (await sitDown())) {
    await gotoScene(ConstantVals.GAMESCENENAME, onWay);
    return true;
  }
  tellPlayer(Language.lang('enterRoom_fail'), leaves ? toHall : undefined);
  return false;
}

/** The same for a match of eight. Without a server, it has still to begin, and its room is where the player waits for that. */
export async function enterMatchOfEight(serverId: number) {
  const onWay = () => {
    room.eightMatch = true;
    room.isCmdComplete = true;
    bus.emit('cmdComplete');
  };
  if (serverId) return enterContestRoom(serverId, undefined, onWay);
  if (room.checkInGame() && !(await leaveTable())) {
    tell(ClientCmd.GAME_MATCH_CANCEL, {});
    tellPlayer(Language.lang('enterRoom_fail1'), toHall);
    return false;
  }
  room.gameTypeId = GameTypeId.otherArena;
  GameUtil.instance.myChairInfo = null;
  await gotoScene(ConstantVals.GAMESCENENAME, onWay);
  return true;
}

const logIn = (serverId: number) =>
  new Promise<boolean>((done) => {
    onlyLoginToGame(
      serverId,
      (answer) => done(!!answer),
      () => done(false),
    );
  });

const sitDown = () =>
  new Promise<boolean>((done) => {
    onlySitDown(
      (seat) => done(!!seat),
      () => done(false),
    );
  });

/** At a table, a contest begins with leaving it. */
export const askToJoin = (join: () => void, stay?: () => void) =>
  askPlayer(Language.lang('ArenaAllPeople_jump'), ['arena_join', join], ['arena_stay', stay]);
