// The context of the game: who plays, on which seat, what the own cannon is doing; and the way from scene to scene.
import { create } from '@bufbuild/protobuf';
import { selectPhotoAndUpload, takePhotoAndUpload } from '../account/avatar';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { audio } from '../engine/audio';
import { guarded } from '../engine/frame';
import type { Point } from '../engine/geometry';
import { platform } from '../engine/platform';
import { LoadScene } from '../login/LoadScene';
import { copyToClipBoard } from '../phone/clipboard';
import { umCounter } from '../phone/counter';
import { getMachineId } from '../phone/device';
import { tellPlayer } from '../popups/messageBox';
import type { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { type User, UserSchema } from '../proto/schema';
import { realPay } from '../shop/purchase';
import { ConnectionManger } from './ConnectionManger';
import { loadScene } from './changeScene';
import { Choices, getGameInfoRecord, recordGameInfo } from './choices';
import type { LoginHistoryEntry } from './history';
import { LoginManger } from './LoginManger';
import { UserInfo } from './UserInfo';

type Seat = Answer<ClientCmd.GAME_SIT_DOWN>;

const { GAMESCENENAME, HALLSCENENAME } = ConstantVals;

class GameContext extends Choices {
  /** The account as the server sees it. */
  private user = create(UserSchema, { userId: -1 });
  /** The account as its own screens see it. */
  readonly mUserInfo = new UserInfo();
  /** Proves to the server who asks. */
  token: string | null = null;
  /** The saved logins, newest first. */
  historyLoginItem: LoginHistoryEntry[] | null = null;

  /** Messages to the table are held back: the line is closed for good, or the scene is changing. */
  netClose = false;
  /** A table was entered since the Login scene, and the hall since the login. */
  isEnterGamed = false;
  isFirstEnter = false;

  /** The own seat: as the server counts, and as this client draws it. */
  myChairId = -1;
  myRelativeChairId = -1;
  /** The last sit-down, and the own record that the seats keep. */
  myChairInfo: Seat | null = null;
  mPlayerInfo: Seat | null = null;
  /** What the own cannon is doing: fast fire, lock, fire without a finger, a warhead chosen, a warhead flying. */
  isInKuangBaoTime = false;
  isInLockTime = false;
  isInAuToFire = false;
  isNormalTime = false;
  isNormalAct = false;

  /** A multiple just unlocked, whose offer has to wait; -1 for none. */
  cannon = -1;
  /** After a match: the hall opens the list of contests, and shows this reward. */
  jumpArena = false;
  jumpArenaData: { id: number; count: number } | null = null;
  /** The bag's place in the hall: there, new things fly. */
  packPoint: Point | null = null;
  /** The classic room that suits the player best, 1 to 4. */
  room2DefaultIndex = 1;
  /** The mall was opened from the VIP page, which comes back after it. */
  mallOpenSourceVip = false;

  /** Buys a product for real money. */
  readonly realPay = realPay;
  /** Counts something that the player does. */
  readonly umCounter = umCounter;

  get userInfo() {
    return this.user;
  }
  set userInfo(user: User) {
    if (user.userId !== this.user.userId) this.forgetPlayer();
    this.user = user;
  }

  /** What belonged to one player, or waited for him, must not greet the next. */
  private forgetPlayer() {
    Object.assign(this.mUserInfo, new UserInfo());
    this.myChairInfo = null;
    this.mPlayerInfo = null;
    this.cannon = -1;
    this.jumpArena = false;
    this.jumpArenaData = null;
  }

  /** The table is left, and all skills with it. */
  endSkills() {
    this.isInKuangBaoTime = false;
    this.isInLockTime = false;
    this.isNormalTime = false;
    this.isNormalAct = false;
  }
}

let context: GameContext | undefined;

/** Addresses of servers, by key. */
const kvMap: Record<string, string> = {
  [ConstantVals.WWWPAY]: (import.meta.env.VITE_PAY_URL as string | undefined) ?? '',
};

export const GameUtil = {
  /** The one context, from its first use to the end of the game. */
  get instance(): GameContext {
    context ??= new GameContext();
    return context;
  },

  // ── names that several screens use ──

  statusConfig: { unfinished: 0, finished: 1, locked: 2, already_received: -1 },
  FISH_LOCK: '101',
  FROZEN_SKILL: '102',
  CRAZY_SKILL: '103',
  LAMP_SKILL: '104',
  FISH_SKILL: '105',
  BOMB_SKILL: '110',
  MEDINE_SKILL: '111',
  PIRANHA_TYPE: 3,

  getMachineId,
  recordGameInfo,
  getGameInfoRecord,
  copyToClipBoard,
  takePhotoAndUpload,
  selectPhotoAndUpload,
  getValForKey: (key: string) => kvMap[key] ?? '',
  setValForKey: (key: string, address: string) => void (kvMap[key] = address),

  // ── from scene to scene ──

  /** Changes scenes by way of "Load". `done` runs when the new scene is about to be loaded. */
  async gotoScene(target: string, done?: () => void) {
    const { instance } = GameUtil;
    LoginManger.eightMatch = false;
    if (ConnectionManger.instance.curentSceneName === GAMESCENENAME) {
      LoginManger.isExchangeingScene = true;
      audio.stopEffects();
    }
    instance.endSkills();
    if (target === HALLSCENENAME) LoginManger.isGameToHall = true;

    const changed = await loadScene('Load', (scene) => {
      const load = scene.getBelow(LoadScene)!;
      if (target === HALLSCENENAME) {
        load.hideLoadingNode();
        ConnectionManger.instance.curentSceneName = target;
      }
      load.sceneName = target;
      load.callBack = () => {
        if (done) guarded(done);
        instance.netClose = false;
      };
    });
    if (!changed) tellPlayer(Language.lang('LoadingError'), platform.reload);
  },

  /** Leaves the table for the hall. */
  loginOut() {
    GameUtil.gotoScene(HALLSCENENAME);
  },
};
