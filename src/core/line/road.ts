// The login road: a request on the web brings a token, the token opens the socket, and the Login scene makes way for the hall.

import { md5 } from 'js-md5';
import { bus } from '#engine/events';
import { alive } from '#engine/owner';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { GlobalConfig } from '../base/GlobalConfig';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { i18nMgr } from '../i18n/i18nMgr';
import { tell } from '../net/requests';
import { osName } from '../phone/device';
import { MySdk } from '../phone/MySdk';
import { hideUrlAccount, type PageAccount } from '../phone/pageAccount';
import { GameUtil } from '../player/GameUtil';
import { LoginManager } from '../player/LoginManager';
import { PlayerData } from '../player/PlayerData';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { LoginType } from '../proto/enums';
import type { Answer, RequestFields } from '../proto/messages';
import { areKept, type LoginHistoryEntry, oldPassword, readHistory, remember } from '../session/history';
import { report } from './report';
import { WebSocketUtil } from './WebSocketUtil';

declare module '#engine/events' {
  interface Payloads {
    /** The player is in: the hall may open. */
    LOGIN_TO_HALL: [answer: UserLoginResp];
  }
}

/** Every visitor has the same: what tells them apart is the device. */
const VISITOR_PASSWORD = import.meta.env.VITE_VISITOR_PASSWORD || '777777';

type Credentials = Pick<
  RequestFields<ClientCmd.USER_LOGIN> & object,
  'machineID' | 'account' | 'loginPass' | 'loginToken' | 'loginType' | 'thirdId' | 'userId'
>;

// ── ways in ──

/** As a visitor, known by the device. Whoever has been here before says as whom, and gets no other account. */
export function httpLogin(machineID: string, userId = 0) {
  login({ machineID, account: machineID, loginPass: VISITOR_PASSWORD, loginType: LoginType.device, userId });
}

/** As the one whom another site has sent. From then on this device remembers him like anybody with a name. */
export async function pageLogin({ unionid, openid, sign }: PageAccount) {
  const machineID = await MySdk.ins.getUUID();
  login({ machineID, account: openid, thirdId: unionid, loginPass: sign, loginType: LoginType.page });
  note(LoginType.account, null);
}

export async function nickLogin(account: string, loginPass: string) {
  login({ machineID: await MySdk.ins.getUUID(), account, loginPass, loginType: LoginType.account });
}

/** With one of the logins that this device remembers. */
export async function fastLogin(shown: LoginHistoryEntry) {
  // the player may have logged in in another tab since, which ends older tokens
  const entry = readHistory().find(({ userId }) => userId === shown.userId) ?? shown;
  const { machineId, loginType, loginToken } = entry;
  if (loginType === String(LoginType.device)) return httpLogin(machineId, Number(entry.userId));
  if (loginType === String(LoginType.channel)) return thirdRegister(entry.channel);
  const account = entry.account ?? entry.nickName;
  const askPassword = () => askPasswordOf(account);
  const opener = loginToken ? { loginToken } : { loginPass: await oldPassword(entry) };
  if (!opener.loginToken && !opener.loginPass) return askPassword();
  const machineID = await MySdk.ins.getUUID();
  login({ machineID, account, ...opener, loginType: LoginType.account }, askPassword);
}

/** Through an outside channel, which says who plays. */
export async function thirdRegister(channel?: string) {
  const machineID = MySdk.ins.getMachineID();
  const thirdId = await alive(MySdk.ins.getThirdID(channel), begin());
  if (!thirdId) return notices.closeToast();
  GlobalConfig.nick_prefix = MySdk.ins.getNickNameFix();
  const account = md5(GlobalConfig.nick_prefix + thirdId).toUpperCase();
  login({ machineID, account, loginPass: VISITOR_PASSWORD, loginType: LoginType.channel, thirdId });
  note(LoginType.channel, account, channel);
}

export async function accountRegister(Account: string, LoginPass: string) {
  if (!checkIsAgree()) return notices.closeToast();
  const { channelId, channelName, resVersion, jsVersion } = GlobalConfig;
  const fields = {
    Account,
    LoginPass,
    MachineID: await MySdk.ins.getUUID(),
    SpreaderID: channelId,
    ChannelName: channelName,
    LoginType: LoginType.account,
    Version: resVersion,
    jsVersion,
    Platform: osName(),
  };
  notices.popToast(Language.lang('quick_login_toast'));
  const { ifWanted } = begin();
  tell(ClientCmd.USER_REGISTE, fields, ifWanted(webAnswered), ifWanted(noNet));
  note(LoginType.account, Account);
}

/**
 * Somebody wants to log in: a login that is still under way ends. So does a line on which the server may have let him in already: it
 * would take him for somebody on another device.
 */
function begin() {
  if (GameUtil.instance.token) WebSocketUtil.closeSocket();
  LoginManager.login = LoginManager.login.next();
  return LoginManager.login;
}

/** `refused` follows the server's own words. */
function login(credentials: Credentials, refused?: () => void) {
  if (!checkIsAgree()) return notices.closeToast();
  const { channelId, channelName, nick_prefix, resVersion, jsVersion } = GlobalConfig;
  const fields = {
    thirdId: '0',
    ...credentials,
    spreaderID: channelId,
    channelName,
    nickName: nick_prefix,
    version: resVersion,
    jsVersion,
    platform: osName(),
  };
  const answered = (answer: Answer<ClientCmd.USER_LOGIN> | null) => {
    if (!answer) return refused?.();
    if (!answer.account) return webAnswered(answer);
    askPasswordOf(answer.account);
    tellPlayer(Language.lang('login_askPassword', '', [answer.account]));
  };
  const { ifWanted } = begin();
  tell(ClientCmd.USER_LOGIN, fields, ifWanted(answered), ifWanted(noNet));
  note(credentials.loginType!, credentials.account!);
}

function note(loginType: number, account: string | null, channel?: string) {
  LoginManager.loginType = loginType;
  LoginManager.lastAccount = account;
  LoginManager.lastChannel = channel;
}

/** Whether the player has accepted the agreement; if not, it is asked for. */
export function checkIsAgree() {
  if (!LoginManager.isAgree) tellPlayer(Language.lang('login_scene_tip1'));
  return LoginManager.isAgree;
}

/** This device does not open the account any more: only the password helps. */
function askPasswordOf(account: string) {
  notices.closeToast();
  const form = PopLayerManager.popView(ViewConstantVals.NickNameLoginLayer, { account });
  if (form) form.zIndex = -1; // what the server has said stays on top
}

function noNet() {
  notices.closeToast();
  tellPlayer(Language.lang('http_error'));
}

// ── the answers ──

type Admission = Answer<ClientCmd.USER_LOGIN> | Answer<ClientCmd.USER_REGISTE>;
type UserLoginResp = Answer<ClientCmd.GAME_LOGIN_LGOIN_SERVER>;

/** Null after a refusal, which has been shown already. */
function webAnswered(admission: Admission | null) {
  if (!admission) return;
  const context = GameUtil.instance;
  context.token = admission.accessToken;
  context.tokenOwner = 0;
  context.mUserInfo.forgetSecrets();
  LoginManager.isFirstLogin = admission.isFirstLogin;
  LoginManager.isGuestModel = false;
  LoginManager.realNameAuthData = null;
  keepPushes();
  const { ifWanted } = LoginManager.login;
  socketLogin(
    ifWanted((answer) => answer && enter(answer, admission.loginToken)),
    ifWanted(noNet),
  );
}

/** What the server tells right after the login, for screens that come later. */
function keepPushes() {
  PlayerData.registerData(ClientCmd.REDPOINT_ONLINE_SYNC, true);
  PlayerData.registerData(ClientCmd.REDPOINT_REFRESH, true);
  PlayerData.registerData(ClientCmd.BOMBBOSS_SYNC_FLAGSHOW);
  PlayerData.registerData(ClientCmd.BOMBBOSS_SYNC_BOMBDROPS);
}

/** Opens the socket for the player who holds the token, also after a cut. The answer is null when the server refuses. */
export async function socketLogin(onAnswer: (answer: UserLoginResp | null) => void, onFail: () => void) {
  const { token } = GameUtil.instance;
  if (!token) return onFail();
  const fields = {
    serverId: 0,
    token,
    machineId: await MySdk.ins.getUUID(),
    appStartTimeStamp: PlayerData.getStartTime(),
  };
  const sendTime = Math.round(platform.ticks());
  const answered = (answer: UserLoginResp | null) => {
    if (answer) tell(ClientCmd.HEART); // sets the clock: the device's may be wrong, and ours stands still while a phone sleeps
    onAnswer(answer);
    if (answer && !LoginManager.isReconnecting) GameUtil.instance.netClose = false;
  };
  const failed = () => {
    const socketOpen = WebSocketUtil.getWebSocketUtil().checkOpen();
    onFail();
    report({ socketOpen, sendTime, endTime: Math.round(platform.ticks()) });
  };
  WebSocketUtil.clearLoginReadCmd(); // also what has been asked for while a phone said who it is
  WebSocketUtil.sendLanguage(i18nMgr.getLanguage());
  tell(ClientCmd.GAME_LOGIN_LGOIN_SERVER, fields, answered, failed);
}

/** The player is in: everybody who needs to know is told, then the hall may open. */
async function enter(answer: UserLoginResp, loginToken: string) {
  const { user } = answer;
  if (!user) return;
  const { userId, nickName, vipLevel } = user;
  const context = GameUtil.instance;
  context.tokenOwner = userId;
  context.mUserInfo.nickName = nickName;
  PlayerData.setHistoryGold(user.topScore);
  MySdk.ins.updateRoleInfo({
    roleId: userId,
    roleName: nickName,
    roleVipLevel: vipLevel,
    roleLevel: user.level?.level ?? 0,
  });
  const { loginType, lastAccount, lastChannel } = LoginManager;
  bus.emit(ConstantVals.LOGIN_TO_HALL, answer);
  remember({
    nickName,
    machineId: await MySdk.ins.getUUID(),
    userId: String(userId),
    faceIcon: user.faceIcon,
    loginType: String(loginType),
    account: lastAccount,
    channel: lastChannel,
    loginToken: loginToken || undefined,
  });
  if (areKept()) hideUrlAccount();
}
