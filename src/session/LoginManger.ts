// The login manager: who is logged in and how, which room the player sits in, and all that the server tells the player
// wherever he is. Each subject has its module in login/; this is what the rest of the game asks.

import { realNameAlert, realNameEnterGuest } from '../account/realNameNotices';
import { ConstantVals } from '../base/ConstantVals';
import { GlobalConfig } from '../base/GlobalConfig';
import { bus } from '../engine/events';
import { platform } from '../engine/platform';
import { stage } from '../engine/stage';
import { guideEvent, moduleEvent, triggerEvent } from '../guide/guides';
import { HandleMsgPack } from '../net/HandleMsgPack';
import { HttpUtil } from '../net/HttpUtil';
import { tell } from '../net/requests';
import { MySdk } from '../phone/MySdk';
import { PlayerData } from '../player/PlayerData';
import { ClientCmd } from '../proto/ClientCmd';
import { CLOSECODE } from '../proto/MessageUtil';
import type { Answer } from '../proto/messages';
import { loginToGame, loginToRoomById, onlyLoginToGame, onlySitDown, sitDownResp } from '../rooms/roomEntry';
import { GameTypeId, Rooms } from '../rooms/roomKinds';
import { recyPayData } from '../shop/settledPurchase';
import { startBackToLoginSchedule } from './backToLogin';
import { ConnectionManger } from './ConnectionManger';
import { errorException } from './errors';
import { GameUtil } from './GameUtil';
import { checkLoginRecord, deleteLoginRecord } from './history';
import { pushTaskRewardsStatus, recyHeart, recyUseItem } from './pushes';
import { accountRegister, checkIsAgree, fastLogin, httpLogin, nickLogin, osName, thirdRegister } from './road';

class LoginManager extends Rooms {
  // ── the login ──

  /** 1 name and password, 4 this device, 5 an outside channel; null before the first. */
  loginType: number | null = null;
  lastAccount: string | null = null;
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

  /** A re-login is under way after a cut in the hall, or at a table. */
  isReconnectHall = false;
  isReconnecting = false;
  isConnectTimeOut = false;

  // ── what screens leave here for each other ──

  goblinAwardPoolNum = 0;
  /** Growth tasks whose banner has been shown. */
  readonly pushTaskIds = new Set<string>();
  isChengZhangRenWuGameExists = false;

  /** A code that leads to the game, and the service's chat. */
  isInstallQRCodeOpen = false;
  isOnlineServiceOpen = false;

  private effects = true;
  private shaking = true;

  /** Starts what runs for as long as the game does. */
  init() {
    this.checkEffectOpen = platform.storage.getItem(ConstantVals.EFFECT_OPEN) !== 'false';
    this.checkShakeOpen = platform.storage.getItem(ConstantVals.SHAKE_OPEN) !== 'false';
    this.listen();
  }

  private listen() {
    const packets = HandleMsgPack.getHandleMsgPack();
    packets.regCmd(this, ClientCmd.ERROR_OR_EXCEPTION, errorException);
    packets.regCmd(this, ClientCmd.REALNAME_ALERT, realNameAlert);
    packets.regCmd(this, CLOSECODE, () => ConnectionManger.instance.lineCut());
    packets.regCmd(this, ClientCmd.GAME_ROOM_TYPE_LIST, (list) => void (this.roomListResp = list));
    packets.regCmd(this, ClientCmd.GAME_ROOM_INFO, (list) => void (this.roomInfoResp = list));
    packets.regCmd(this, ClientCmd.SKILL_STATUS_LIST, (list) => void (this.skillData = list));
    packets.regCmd(this, ClientCmd.HEART, recyHeart);
    packets.regCmd(this, ClientCmd.SYSTEM_CONF, (conf) => PlayerData.receServerControl(conf));
    packets.regCmd(this, ClientCmd.USER_PROFILE_DISPLAY, (profile) =>
      GameUtil.instance.mUserInfo.resetUserInfo(profile),
    );
    packets.regCmd(this, ClientCmd.SYNC_USERSTATES_CHANGE, ({ state }) => state && PlayerData.refreshPopData(state));
    packets.regCmd(this, ClientCmd.CHARGE_CANNON_DIRECTUP, ({ userid, cannon }) => {
      if (userid === GameUtil.instance.userInfo.userId) PlayerData.decode({ unlockedCannon: cannon }); // the whole table is told
    });
    packets.regCmd(this, ClientCmd.LOGIN_UPLOAD_TOKEN, ({ loadToken }) => MySdk.ins.getOSSToken(loadToken));
    packets.regCmd(this, ClientCmd.HALL_MALL_PAY_SUCCESS, recyPayData);
    packets.regCmd(this, ClientCmd.SPECIAL_ITEM_HANDLE, recyUseItem);
    packets.regCmd(this, ClientCmd.PUSH_TASK_REWARDS_STATUS, pushTaskRewardsStatus);
    bus.on('startBackToLoginSchedule', startBackToLoginSchedule);
    bus.on(ConstantVals.GUIDE_EVENT_ID, guideEvent);
    bus.on(ConstantVals.MODULE_EVENT_ID, moduleEvent);
    bus.on(ConstantVals.TRIGGER_GUIDE_EVENT_ID, triggerEvent);
  }

  /** Forgets the former login; the Login scene is there. */
  initParams() {
    this.loginType = null;
    this.isFirstLogin = false;
    this.isExchangeingScene = false;
    this.roomInfoResp = null;
    this.roomListResp = null;
    this.goblinAwardPoolNum = 0;
    this.gameTypeId = GameTypeId.none;
    this.isLoginingToGame = false;
    this.isReconnectHall = false;
    this.isReconnecting = false;
    this.isGameToHall = false;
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
    platform.storage.setItem(ConstantVals.EFFECT_OPEN, String(on));
    stage.frameRate = on ? 60 : 30;
  }

  get checkShakeOpen() {
    return this.shaking;
  }
  set checkShakeOpen(on: boolean) {
    this.shaking = on;
    platform.storage.setItem(ConstantVals.SHAKE_OPEN, String(on));
  }

  /** Asks which offers of the hall are on; until then, none is. */
  requestLoginOpen(then?: (isInstallQRCodeOpen: boolean) => void) {
    const query = { platform: osName(), version: MySdk.ins.getControlVersion(), channel: GlobalConfig.channelId };
    HttpUtil.http('2008', query, ({ confTxt }: { confTxt: string }) => {
      const [code, service] = (JSON.parse(confTxt) as { loginBeforeOpen: string }).loginBeforeOpen;
      this.isInstallQRCodeOpen = code === '1';
      this.isOnlineServiceOpen = service === '1';
      then?.(this.isInstallQRCodeOpen);
    });
  }

  /** Tells the server in which language to speak: 1 simplified Chinese, 2 traditional Chinese, 3 English. */
  sendLang(code: number) {
    tell(ClientCmd.LANGUAGE_CODE, { languageCode: String(code) });
  }

  // ── ways in, in login/road.ts and login/history.ts ──

  httpLogin = httpLogin;
  nickLogin = nickLogin;
  fastLogin = fastLogin;
  thirdRegister = thirdRegister;
  accountRegister = accountRegister;
  checkIsAgree = checkIsAgree;
  checkLoginRecord = checkLoginRecord;
  deleteLoginRecord = deleteLoginRecord;
  realNameEnterGuest = realNameEnterGuest;

  // ── ways to a table, in login/roomEntry.ts ──

  loginToRoomById = loginToRoomById;
  loginToGame = loginToGame;
  onlyLoginToGame = onlyLoginToGame;
  onlySitDown = onlySitDown;
  sitDownResp = sitDownResp;
}

export const LoginManger = new LoginManager();
