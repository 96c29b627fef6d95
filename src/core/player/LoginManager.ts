// Who is logged in and how, and what he has switched on: the state that all screens share.

import { Wish } from '#engine/owner';
import { platform } from '#engine/platform';
import { stage } from '#engine/stage';
import { StorageKeys } from '../base/StorageKeys';
import { tell } from '../net/requests';
import { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { GameUtil } from './GameUtil';
import { room } from './room';

class LoginState {
  // ── the login ──

  /** The one that is under way: another one ends it, and so does the way back to the Login scene. */
  login = new Wish();
  /** A `LoginType`; null before the first login. */
  loginType: number | null = null;
  lastAccount: string | null = null;
  /** The outside channel that he came through, where there are several. */
  lastChannel: string | undefined = undefined;
  /** The account has never been logged in before. */
  isFirstLogin = false;
  /** The player accepts the user agreement. */
  isAgree = false;
  haveEnteredHall = false;
  /** The page is hidden. */
  isBackground = false;

  /** Without a verified name. */
  isGuestModel = false;
  /** The last notice about it that somebody has still to act on. */
  realNameAuthData: Answer<ClientCmd.REALNAME_ALERT> | null = null;

  /** A re-login is under way after a cut in the hall. */
  isReconnectHall = false;
  /** The same after a cut at a table. */
  isReconnecting = false;
  /** Too many seconds have passed without a line: the player goes back to the Login scene. */
  isConnectTimeOut = false;

  // ── what screens leave here for each other ──

  goblinAwardPoolNum = 0;
  /** An electric chain that another seat has fired while the page was hidden. */
  electricityFireResp: Answer<ClientCmd.GAMESERVER_FISHFIREOTHER> | null = null;
  /** Growth tasks whose banner has been shown. */
  readonly pushTaskIds = new Set<string>();
  /** The banner of a finished task is shown. */
  isGrowthTasksGameExists = false;

  /** The code that leads to the game may be shown. */
  isInstallQRCodeOpen = false;
  /** The service answers in a chat. */
  isOnlineServiceOpen = false;

  private effects = true;
  private shaking = true;

  /** Takes over what the player has chosen on this device. */
  init() {
    this.checkEffectOpen = platform.storage.getItem(StorageKeys.EFFECT_OPEN) !== 'false';
    this.checkShakeOpen = platform.storage.getItem(StorageKeys.SHAKE_OPEN) !== 'false';
  }

  /** Forgets the former login; the Login scene is there. */
  initParams() {
    room.reset();
    this.loginType = null;
    this.isFirstLogin = false;
    this.goblinAwardPoolNum = 0;
    this.isReconnectHall = false;
    this.isReconnecting = false;
    this.pushTaskIds.clear();
    GameUtil.instance.netClose = false;
    GameUtil.instance.room2DefaultIndex = 1;
  }

  // ── switches of the player's own ──

  /** Special effects, and with them sixty pictures a second instead of thirty. */
  get checkEffectOpen() {
    return this.effects;
  }
  set checkEffectOpen(on: boolean) {
    this.effects = on;
    platform.storage.setItem(StorageKeys.EFFECT_OPEN, String(on));
    stage.frameRate = on ? 60 : 30;
  }

  get checkShakeOpen() {
    return this.shaking;
  }
  set checkShakeOpen(on: boolean) {
    this.shaking = on;
    platform.storage.setItem(StorageKeys.SHAKE_OPEN, String(on));
  }

  /** Tells the server in which language to speak: 1 simplified Chinese, 2 traditional Chinese, 3 English. */
  sendLang(code: number) {
    tell(ClientCmd.LANGUAGE_CODE, { languageCode: String(code) });
  }
}

export const LoginManager = new LoginState();
