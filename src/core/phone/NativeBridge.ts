// What a phone's host may offer to the game as the page's global `MySdk`. No host offers everything.
type Reply<T> = (answer: T) => void;

/**
 * Each method may be missing, so `MySdk` calls them with `?.` and mostly puts its own value in
 * place of undefined. An empty string is an answer to `??`, but not where `||` or a truth test
 * follows.
 */
export type NativeBridge = Partial<{
  /**
   * Login awaits the reply with no time limit, so a host that has this method must call it. An
   * empty text or "guestLogin" leads to the id from `getMachineId`.
   */
  getUUID(payRoot: string | undefined, reply: Reply<string>): void;
  getThirdID(channel: string | undefined, reply: Reply<string>): void;
  getThirdUserInfo(reply: Reply<unknown>): void;
  getShareRoomID(reply: Reply<string>): void;
  /**
   * An empty text becomes `{"age":120}`, while a host without the method gives `{official:1}`.
   */
  getThirdRealName(): Promise<string>;
  getMachineID(): string;
  getAccountFix(): string;
  getNickNameFix(): string;
  getSpreadId(): number;
  getLoginType(): number;
  getClienType(): number;
  getLoginBtns(): string[];
  isNeedTouristLogin(): boolean;
  getRealNameUrl(): string;
  getLoginUrl(): string;
  getServerType(): string;
  getWwwApiUrl(): string;
  getWwwPayUrl(): string;
  getHotUpdateUrl(): string;
  getControlVersion(): string;
  getLogoUrl(): string;
  getLogoType(): number;
  /**
   * Takes the seven order fields, then the pay root, an empty callback and `done`; `callSdkPay`
   * stops after a null pay root.
   */
  pay(...order: unknown[]): void;
  gGoogleGoods(userId: number, text: string, products: string, onPrice: Reply<string>): void;
  rGoogleGoods(userId: number, done: () => void): void;
  noticeUserId(userId: number): void;
  reportData(event: string, key: string, value: string, extra: unknown): void;
  getUmEvent(eventId: string, label: string): void;
  /**
   * Chosen over `getUmEvent` when a time is given, and the label is then dropped.
   */
  getUmEventObject(eventId: string, values: { time: string }): void;
  aldSendEvent(event: string, values: Record<string, unknown>): void;
  getTDData(...values: unknown[]): void;
  updateRoleInfo(info: RoleInfo): void;
  /**
   * Receives the text to copy; `copyToClipBoard` uses `platform.copy` when this is missing.
   */
  getClipboardData(text: string): void;
  pasteStr(): string;
  openEmail(userId: string): void;
  getThirdSdkCallPhone(number: string): void;
  getSetKeepScreenOn(): void;
  getThirdSdkService(): void;
  getHide800Service(): boolean;
  getServicePhone(): string;
  closeLoadingLayer(): void;
  endGame(): void;
  getLogout(): void;
  isDeBug(): boolean;
  getIsSmallGame(): boolean;
  bWifi(): boolean;
  getIsRecordClipbtn(): boolean;
  getCheckbInstall(): boolean;
  getBatteryValue(): number;
  getRecordClipStart(options: unknown): void;
  getRecordClipStop(): void;
  setSharedPreferences(group: string, key: string, value: string): unknown;
  getSharedPreferences(group: string, key: string): unknown;
  getDownloadApk(...options: unknown[]): void;
  getInstallApp(path: string): void;
  getOpenUrlInBrowser(url: string): boolean;
  getDIYPhotoPath(folder: string, file: string, onPath: Reply<string>): void;
  getSelectPhotoPath(folder: string, file: string, onPath: Reply<string>): void;
  getUpLoadFileOss(spec: UploadSpec, ...steps: Reply<string>[]): boolean;
  getOSSToken(token: string): boolean;
}>;

export interface RoleInfo {
  roleId: number;
  roleName: string;
  roleVipLevel: number;
  roleLevel: number;
}

/**
 * Carries no token: the host asks for one through the first of the upload steps.
 */
export interface UploadSpec {
  filePath: string;
  fileName: string;
  endpoint: string;
  bucketName: string;
}
