// The game's one door to a phone's native side. Where there is none, as in a browser, every question has its answer here.

import { md5 } from 'js-md5';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { GlobalConfig } from '../base/GlobalConfig';
import { GameUtil } from '../player/GameUtil';
import { loginOut } from '../session/changeScene';
import { getMachineId } from './device';
import type { NativeBridge, RoleInfo, UploadSpec } from './NativeBridge';

/** What this build answers where the host has nothing to say. */
const SERVICE_PHONE = import.meta.env.VITE_SERVICE_PHONE ?? '';
/** By this, shops tell where an order comes from. */
const TRACKING_ID = import.meta.env.VITE_TRACKING_ID ?? '';
/** What a host that has no channel answers. */
const NO_CHANNEL = 'guestLogin';

export class MySdk {
  static readonly ins = new MySdk();
  /** The host, when there is one. */
  sdk: NativeBridge | null = null;
  controlVersion = '1.1.0.0';

  /** Finds the host and takes over the addresses and versions that it knows. The host may say that its player has left. */
  init(left = () => {}) {
    const host = globalThis as { MySdk?: NativeBridge; callBackMethod?: (name: string) => unknown };
    host.callBackMethod = (name) => name === 'logout' && left();
    this.sdk = host.MySdk ?? null;
    if (!this.sdk) return;
    const login = this.getLoginUrl();
    if (login) GlobalConfig.web_url = login;
    for (const [key, root] of [
      [ConstantVals.WWWAPI, this.getWwwApiUrl()],
      [ConstantVals.WWWPAY, this.getWwwPayUrl()],
      [ConstantVals.WWWOSS, this.getHotUpdateUrl()],
    ] as const) {
      if (root) GameUtil.setValForKey(key, root);
    }
    ConstantVals.SERVERDES = this.getServerType();
    ConstantVals.version = this.getControlVersion();
  }

  // ── who plays, and how they log in ──

  /** The device id of every login. */
  async getUUID(payRoot = GameUtil.getValForKey(ConstantVals.WWWPAY)) {
    const { sdk } = this;
    const id = sdk?.getUUID ? await new Promise<string>((reply) => sdk.getUUID!(payRoot, reply)) : '';
    return id && id !== NO_CHANNEL ? id : getMachineId();
  }

  /** The player's id at an outside channel; empty when there is none. By default, the address for payments names the channel. */
  async getThirdID(channel = GameUtil.getValForKey(ConstantVals.WWWPAY)) {
    const { sdk } = this;
    const id = sdk?.getThirdID ? await new Promise<string>((reply) => sdk.getThirdID!(channel, reply)) : '';
    return id === NO_CHANNEL ? getMachineId() : id;
  }

  getMachineID() {
    const id = this.sdk?.getMachineID?.();
    return id ? md5(id).toUpperCase() : '';
  }

  /** 1: the game's own accounts; 2: a channel says who plays. */
  getLoginType = () => this.sdk?.getLoginType?.() ?? 1;
  getNickNameFix = () => this.sdk?.getNickNameFix?.() ?? 'QV';
  getSpreadId = () => this.sdk?.getSpreadId?.() ?? ConstantVals.channelId;
  /** One JSON text a button. */
  getLoginBtns = () => this.sdk?.getLoginBtns?.() ?? [];
  getSDKRealNameUrl = () => this.sdk?.getRealNameUrl?.() ?? '';

  async getThirdRealNameStr() {
    if (!this.sdk?.getThirdRealName) return '{official:1}';
    return (await this.sdk.getThirdRealName()) || '{"age":120}';
  }

  // ── addresses, versions and looks ──

  getLoginUrl = () => this.sdk?.getLoginUrl?.() ?? null;
  getServerType = () => this.sdk?.getServerType?.() ?? 'A';
  getWwwApiUrl = () => this.sdk?.getWwwApiUrl?.() ?? null;
  getWwwPayUrl = () => this.sdk?.getWwwPayUrl?.() ?? null;
  getHotUpdateUrl = () => this.sdk?.getHotUpdateUrl?.() ?? null;
  getControlVersion = () => this.sdk?.getControlVersion?.() || this.controlVersion;
  getLogoUrl = () => this.sdk?.getLogoUrl?.() ?? null;

  // ── purchases ──

  pay(...order: [...OrderFields, payRoot: string | null, done: (message?: string) => void]) {
    const done = order.pop();
    this.sdk?.pay?.(...order, () => {}, done);
  }
  gGoogleGoods = (userId: number, text: string, products: string, onPrice: (price: string) => void) =>
    this.sdk?.gGoogleGoods?.(userId, text, products, onPrice);
  rGoogleGoods = (userId: number) => this.sdk?.rGoogleGoods?.(userId, () => {});
  noticeUserId = (userId: number) => this.sdk?.noticeUserId?.(userId);

  // ── counting what players do ──

  reportData = (event: string, key: string, value: string, extra: unknown = null) =>
    this.sdk?.reportData?.(event, key, value, extra);
  getStatistics = (eventId: string, label: string, time = '') =>
    time ? this.sdk?.getUmEventObject?.(eventId, { time }) : this.sdk?.getUmEvent?.(eventId, label);
  updateRoleInfo = (info: RoleInfo) => this.sdk?.updateRoleInfo?.(info);

  // ── the device and its host ──

  copyStr = (text: string) => this.sdk?.getClipboardData?.(text);
  endGame = () => {
    if (this.sdk?.endGame) this.sdk.endGame();
    else if (platform.host) platform.host.end();
    else platform.leave();
  };
  getCheckbInstall = () => !!this.sdk?.getCheckbInstall?.();
  getInstallApp = (path: string) => this.sdk?.getInstallApp?.(path);
  getOpenUrlInBrowser = (url: string) => this.sdk?.getOpenUrlInBrowser?.(url) ?? false;

  // ── photos ──

  /** Steps: a token is wanted for a text, progress, success, failure. */
  getUpLoadFileOss = (spec: UploadSpec, ...steps: ((value: string) => void)[]) =>
    this.sdk?.getUpLoadFileOss?.(spec, ...steps) ?? false;
  getOSSToken = (token: string) => this.sdk?.getOSSToken?.(token) ?? false;

  // ── Spare: nothing in the game asks for these at present ──

  getAccountFix = () => this.sdk?.getAccountFix?.() ?? '';
  getClienType = () => this.sdk?.getClienType?.() ?? 3;
  getIsNeedTouristLogin = () => this.sdk?.isNeedTouristLogin?.() ?? false;

  /** What the channel knows of the player. */
  async getThirdUserInfo() {
    const { sdk } = this;
    return sdk?.getThirdUserInfo ? new Promise<unknown>((reply) => sdk.getThirdUserInfo!(reply)) : null;
  }

  /** The room that a friend has shared; "-1" for none. */
  async getShareRoomID() {
    const { sdk } = this;
    return sdk?.getShareRoomID ? new Promise<string>((reply) => sdk.getShareRoomID!(reply)) : '-1';
  }

  getLogoType = () => this.sdk?.getLogoType?.() ?? 0;
  callSdkPay = (...order: OrderFields) => this.sdk?.pay?.(...order, null);

  /** More about an order. The device goes by a digest: its id would open a visitor's account. */
  getPayOtherParam(propId?: number, propPropId?: number) {
    const { userId, nickName } = GameUtil.instance.mUserInfo;
    const { version, channelId } = ConstantVals;
    const order = {
      user_act: 'order',
      uid: userId,
      idfa: md5(getMachineId()).toUpperCase(),
      ver: version,
      uname: nickName,
      devicetype: 1,
      tg: channelId,
      spreadid: channelId,
      trackid: TRACKING_ID,
    };
    const prop = propId && propPropId ? { prop_id: propId, prop_propid: propPropId, version } : {};
    return Object.entries({ ...order, ...prop })
      .map((pair) => pair.join('='))
      .join('&');
  }

  aldSendEvent = (event: string, key: string, value: unknown) => this.sdk?.aldSendEvent?.(event, { [key]: value });
  getTDSDKData = (...values: unknown[]) => this.sdk?.getTDData?.(...values);
  pasteStr = () => this.sdk?.pasteStr?.() ?? '123456';

  /** Writes to the service, for who is logged in or was last. */
  openEmail() {
    const { userInfo, historyLoginItem } = GameUtil.instance;
    const last = historyLoginItem?.find((entry) => entry.userId)?.userId ?? '';
    this.sdk?.openEmail?.(userInfo.userId > 0 ? String(userInfo.userId) : last);
  }

  wxCallPhone = (number: string) => this.sdk?.getThirdSdkCallPhone?.(number);
  wxKeepScreenOn = () => this.sdk?.getSetKeepScreenOn?.();
  wxService = () => this.sdk?.getThirdSdkService?.();
  getHide800Service = () => !!this.sdk?.getHide800Service?.();
  getServicePhone = () => this.sdk?.getServicePhone?.() || SERVICE_PHONE;
  closeInitLoading = () => this.sdk?.closeLoadingLayer?.();
  getLogout = () => this.sdk?.getLogout?.();
  onBackLoginScene = () => loginOut();
  getIsDeBug = () => !!this.sdk?.isDeBug?.();
  getIsSmallGame = () => !!this.sdk?.getIsSmallGame?.();
  bWifi = () => !!this.sdk?.bWifi?.();
  getIsRecordClipbtn = () => !!this.sdk?.getIsRecordClipbtn?.();
  getBatteryValue = () => this.sdk?.getBatteryValue?.() ?? 50;
  getRecordClipStart = (options: unknown) => this.sdk?.getRecordClipStart?.(options);
  getRecordClipStop = () => this.sdk?.getRecordClipStop?.();
  setSharedPreferences = (key: string, value: string) => this.sdk?.setSharedPreferences?.('qv', key, value);
  getSharedPreferences = (key: string) => this.sdk?.getSharedPreferences?.('qv', key);
  getDownloadApk = (...options: unknown[]) => this.sdk?.getDownloadApk?.(...options);
  getDIYPhotoPath = (folder: string, file: string, onPath: (path: string) => void) =>
    this.sdk?.getDIYPhotoPath?.(folder, file, onPath);
  getSelectPhotoPath = (folder: string, file: string, onPath: (path: string) => void) =>
    this.sdk?.getSelectPhotoPath?.(folder, file, onPath);
}

/** User id, product ids, price, spread id, extra parameters, pay item, version. */
type OrderFields = [number, string, number | string, number, string, string, string];
