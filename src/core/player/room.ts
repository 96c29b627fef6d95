// The room that the player is in, or on the way into: rules, art, sounds and panels of the table go by its kind.
import { bus } from '#engine/events';
import { Wish } from '#engine/owner';
import type { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';

declare module '#engine/events' {
  interface Payloads {
    delayShowPushTask: [];
  }
}

/** The kinds of rooms, by the numbers that server and tables use. */
export enum GameTypeId {
  none = -1,
  novice = 1,
  treasure = 2,
  dragonPalace = 3,
  abyss = 4,
  allPeopleArena = 9,
  bigAwardArena = 10,
  otherArena = 11,
  bomb = 12,
  energy = 13,
  glacier = 14,
  tribalWar = 15,
}

/** Rooms in which players compete for a place in a list. */
export const ARENAS: readonly number[] = [GameTypeId.allPeopleArena, GameTypeId.bigAwardArena, GameTypeId.otherArena];
/** Rooms with rules of their own. */
const SPECIAL: readonly number[] = [GameTypeId.bomb, GameTypeId.energy, GameTypeId.glacier, GameTypeId.tribalWar];

/** Told on the bus when the scene that was being entered is there. */
export const SCENE_ENTERED = 'delayShowPushTask';

class Room {
  /** A kind that has no name above counts as a classic room. */
  gameTypeId: number = GameTypeId.none;
  /** In the eight-player match, whatever its room. */
  eightMatch = false;

  /** The kinds of rooms on offer. */
  roomListResp: Answer<ClientCmd.GAME_ROOM_TYPE_LIST> | null = null;
  /** The servers that have them. */
  roomInfoResp: Answer<ClientCmd.GAME_ROOM_INFO> | null = null;

  // both are good for one sit-down
  /** The table that the player has chosen; -1 for any. */
  tableId = -1;
  /** A free seat is all that counts. */
  quickSit = false;
  lastServerid = -1;
  /** The kind of room where the player's seat is kept since his line was cut, or where his match goes on without him. 0 for none. */
  seatWaitsIn = 0;
  /** On the way into a room. */
  isLoggingInToGame = false;
  /** The player has a seat; the Game scene takes it over. */
  isCmdComplete = false;
  skillData: Answer<ClientCmd.SKILL_STATUS_LIST> | null = null;
  /** On the way back to the hall. */
  isGameToHall = false;
  /** The new player's gift leads to a table. */
  startGiftToGame = false;
  private leavingGame = false;
  /** The seat that the player wants, or none. */
  wish = new Wish();

  /** The table is being left. What should not be shown meanwhile waits until it is false again. */
  get isExchangingScene() {
    return this.leavingGame;
  }
  set isExchangingScene(leaving: boolean) {
    this.leavingGame = leaving;
    if (!leaving) bus.emit(SCENE_ENTERED);
  }

  /** He wants another seat, or none: whatever was under way for the last one ends. */
  wishAnew() {
    this.wish = this.wish.next();
    this.isLoggingInToGame = false;
  }

  checkInGame = () => this.gameTypeId !== GameTypeId.none;
  checkFirstMatch = () => this.gameTypeId === GameTypeId.novice;
  /** Spare: nothing uses it at present. */
  checkSecondMatch = () => this.gameTypeId === GameTypeId.treasure;
  checkThirdMatch = () => this.gameTypeId === GameTypeId.dragonPalace;
  /** Spare: nothing uses it at present. */
  checkFourthMatch = () => this.gameTypeId === GameTypeId.abyss;
  checkArena = () => ARENAS.includes(this.gameTypeId);
  checkAllPeopleArena = () => this.gameTypeId === GameTypeId.allPeopleArena;
  checkBigAwardArena = () => this.gameTypeId === GameTypeId.bigAwardArena;
  checkBombGame = () => this.gameTypeId === GameTypeId.bomb;
  checkEnergyGame = () => this.gameTypeId === GameTypeId.energy;
  checkOriginalGlacierGame = () => this.gameTypeId === GameTypeId.glacier;
  checkTribalWarGame = () => this.gameTypeId === GameTypeId.tribalWar;
  checkNormalMatch = () => this.checkInGame() && !this.checkArena() && !SPECIAL.includes(this.gameTypeId);
  checkEightArena = () => this.eightMatch;

  /** A table that was chosen for one room must not be asked for in the next. */
  forgetTable() {
    this.tableId = -1;
    this.quickSit = false;
  }

  /** For a new login: the player is in no room, and on the way to none. */
  reset() {
    this.wishAnew();
    this.forgetTable();
    this.isExchangingScene = false;
    this.roomInfoResp = null;
    this.roomListResp = null;
    this.gameTypeId = GameTypeId.none;
    this.isGameToHall = false;
    this.startGiftToGame = false;
    this.seatWaitsIn = 0;
  }
}

export const room = new Room();
