// The context of the game: who plays, on which seat, and what the own cannon is doing.
import type { Point } from '#engine/geometry';
import { ConstantVals } from '../base/ConstantVals';
import { SERVERS } from '../base/servers';
import type { ClientCmd } from '../proto/ClientCmd';
import { Skill } from '../proto/enums';
import type { Answer } from '../proto/messages';
import type { LoginHistoryEntry } from '../session/history';
import { onOtherPlayer } from './account';
import { Choices } from './choices';
import { UserInfo } from './UserInfo';

type Seat = Answer<ClientCmd.GAME_SIT_DOWN>;

class GameContext extends Choices {
  /** Who is logged in, and what his account has secured. */
  readonly mUserInfo = new UserInfo();
  /** The same. */
  readonly userInfo = this.mUserInfo;
  /** Proves to the server who asks. */
  token: string | null = null;
  /** Who has come in with that token; 0 while a login is on its way. */
  tokenOwner = 0;
  /** The saved logins, newest first. */
  historyLoginItem: LoginHistoryEntry[] | null = null;

  /** Messages to the table are held back: the line is closed for good, or the scene is changing. */
  netClose = false;
  /** A table was entered since the Login scene. */
  isGameEntered = false;
  /** The hall was entered since the login. */
  isFirstEnter = false;

  /** The own seat, as the server counts. */
  myChairId = -1;
  /** The own seat, as this client draws it. */
  myRelativeChairId = -1;
  /** The last sit-down. */
  myChairInfo: Seat | null = null;
  /** The own record that the seats keep. Spare: nothing reads it at present. */
  mPlayerInfo: Seat | null = null;

  // ── what the own cannon is doing ──

  /** It fires fast. */
  isInRageTime = false;
  isInLockTime = false;
  /** It fires without a finger. */
  isInAutoFire = false;
  /** A warhead is ready, or flying. */
  isNormalTime = false;
  /** The fish that it can hit are marked. */
  isNormalAct = false;

  /** A multiple just unlocked, whose offer has to wait; -1 for none. */
  cannon = -1;
  /** After a match: the hall opens the list of contests. */
  jumpArena = false;
  /** The reward that it shows then. */
  jumpArenaData: { id: number; count: number } | null = null;
  /** The bag's place in the hall: there, new things fly. */
  packPoint: Point | null = null;
  /** The classic room that suits the player best, 1 to 4. */
  room2DefaultIndex = 1;
  /** The mall was opened from the VIP page, which comes back after it. */
  mallOpenSourceVip = false;

  /** What belonged to one player, or waited for him, must not greet the next. */
  forgetPlayer() {
    Object.assign(this.mUserInfo, new UserInfo());
    this.myChairInfo = null;
    this.mPlayerInfo = null;
    this.cannon = -1;
    this.jumpArena = false;
    this.jumpArenaData = null;
    this.mallOpenSourceVip = false;
  }

  /** The table is left, and all skills with it. */
  endSkills() {
    this.isInRageTime = false;
    this.isInLockTime = false;
    this.isNormalTime = false;
    this.isNormalAct = false;
  }
}

let context: GameContext | undefined;

/** Addresses of servers, by key. */
const addresses: Record<string, string> = { [ConstantVals.WWWPAY]: SERVERS.pay };

export const GameUtil = {
  /** The one context, from its first use to the end of the game. */
  get instance(): GameContext {
    if (!context) {
      context = new GameContext();
      onOtherPlayer(() => context?.forgetPlayer());
    }
    return context;
  },

  /** Spare: nothing uses it at present. */
  statusConfig: { unfinished: 0, finished: 1, locked: 2, already_received: -1 },
  FISH_LOCK: Skill.lock,
  FROZEN_SKILL: Skill.freeze,
  CRAZY_SKILL: Skill.crazy,
  LAMP_SKILL: Skill.lamp,
  FISH_SKILL: Skill.horn,
  BOMB_SKILL: Skill.nuke,
  MEDICINE_SKILL: '111',

  getValForKey: (key: string) => addresses[key] ?? '',
  setValForKey: (key: string, address: string) => void (addresses[key] = address),
};

/** Whether somebody is the player himself. */
export const isOwn = (chairId?: number) => chairId === GameUtil.instance.myChairId;
