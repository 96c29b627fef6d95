// What the game asks of a phone, said in the words of the phone's app: on Android and, in spite of the name, on iOS.
import { platform } from '#engine/platform';
import type { UploadSpec } from '../NativeBridge';
import { BaseSdk, type Order, type Reply } from './BaseSdk';
import { Constans } from './Constans';
import { callHost, type Operation } from './callHost';
import { callbacks } from './NativeCallbacks';
import { PayUtils } from './PayUtils';
import { Utils } from './Utils';

const OPERATIONS = {
  pay: ['getGooglePay', 'iosIAPPay:price:payItem:param:', 'text'],
  noticeUserId: ['noticeUserId', 'noticeUserId:'],
  reportData: ['reportData', 'reportData:dataV:userid:'],
  price: ['gGoogleGoods', 'getSKProduct:itemID:productID:'],
  replay: ['reGoogleOrder', 'reIAPPay:'],
  logoUrl: ['getLogoUrl', 'getLogoUrl', 'text'],
  logoType: ['getLogoType', 'getLogoType', 'text'],
  hideLauncher: ['getHideLauncher', '', 'text'],
  email: ['sendEmail', 'sendEmail:'],
  camera: ['openCamera', 'openCamera:', 'text'],
  gallery: ['selectPhotoFromGallery', 'selectPhotoFromGallery:', 'text'],
  upload: ['upLoadFileOss', 'upLoadFileOss:'],
  uploadToken: ['gettokentemp', 'gettokentemp:'],
} as const satisfies Record<string, Operation>;

/** Milliseconds that the app's launch screen stays. */
const LAUNCH_SCREEN = 3000;
/** Milliseconds between two questions for a price. */
const PRICE_PACE = { Android: 100, iOS: 5 };

export class QVAndroid extends BaseSdk {
  readonly native_version = '1.1.0.6';

  constructor() {
    super();
    platform.after(LAUNCH_SCREEN, () => this.closeLoadingLayer());
  }

  getIsAndroid = () => platform.host?.system === 'Android';
  /** Spare: nothing uses it at present. */
  getIsIos = () => platform.host?.system === 'iOS';

  // ── purchases ──

  pay(...[userid, productIds, price, spreadid, extra, payItem, , payRoot, , callback]: Order) {
    const [apple = '', google = ''] = productIds.split('|');
    PayUtils.I.setOrder({
      userid,
      price,
      payItem,
      otherOrderParams: extra,
      spreadid,
      urlPix: payRoot ?? '',
      callback,
      storeIds: [apple, google],
    });
    const storeId = this.getIsAndroid() ? google : apple;
    const isOpen = callHost(OPERATIONS.pay, storeId, String(price), payItem, extra) !== null;
    if (platform.host && !isOpen) PayUtils.I.end(); // this app has no store
  }

  /** Asks for one price after the other; `onPrice` gets each as JSON. */
  gGoogleGoods(userId: number, _text: string, products: string, onPrice: Reply) {
    const { host } = platform;
    if (!products || !host) return;
    const place = host.system === 'Android' ? 1 : 0;
    const asked = Object.entries(JSON.parse(products) as Record<string, { pId: string }>).values();
    callbacks.callGoogleGoods = onPrice;
    const timer = platform.setInterval(() => {
      const { done, value } = asked.next();
      if (done) return platform.clearInterval(timer);
      const [key, { pId }] = value;
      const buyer = host.system === 'Android' ? Math.trunc(userId) : String(userId);
      callHost(OPERATIONS.price, buyer, key, pId.split('|')[place] ?? '');
    }, PRICE_PACE[host.system]);
  }

  /** The store offers again what was paid but never settled. */
  rGoogleGoods = (userId: number) => void callHost(OPERATIONS.replay, String(userId));
  /** Spare: nothing uses it at present. */
  dGoogleGoods = (userId: string, order: string) => Utils.delGoogleOrder(userId, order);

  // ── photos ──

  getDIYPhotoPath(folder: string, file: string, onPath: Reply) {
    void this.takePhoto(OPERATIONS.camera, folder, file, onPath);
  }
  getSelectPhotoPath(folder: string, file: string, onPath: Reply) {
    void this.takePhoto(OPERATIONS.gallery, folder, file, onPath);
  }

  private async takePhoto(operation: Operation, folder: string, file: string, onPath: Reply) {
    callbacks.setTakePhotoCallback().then((path) => path !== 'fail' && onPath(path));
    const { host } = platform;
    if (!host) return;
    try {
      await host.files.createFolder(folder);
    } catch {
      return callbacks.takePhotoSaveResult?.('fail'); // there is no room for a photo
    }
    if (host.system === 'Android') callHost(operation, folder, file);
    else callHost(operation, JSON.stringify({ picPath: folder, picName: file }));
  }

  /** The app asks for a token first, which `getOSSToken` brings. */
  getUpLoadFileOss(spec: UploadSpec, ...steps: Reply[]) {
    if (platform.host) {
      this.setOssUploadCallback(...steps);
      callHost(OPERATIONS.upload, JSON.stringify(spec));
    }
    return false;
  }

  /** Line breaks do not survive the way from the app: it writes "!" for them. */
  setOssUploadCallback(...[onToken, onProgress, onSuccess, onFail]: Reply[]) {
    callbacks.getOsstoken = (text) => onToken?.(text.replaceAll('!', '\n'));
    callbacks.UploadOnloading = (text) => onProgress?.(text);
    callbacks.UploadOnSuccess = (text) => onSuccess?.(text);
    callbacks.UploadOnFail = (text) => onFail?.(text);
  }

  getOSSToken = (token: string) => void callHost(OPERATIONS.uploadToken, token);

  // ── the app and its player ──

  noticeUserId = (userId: number) => void callHost(OPERATIONS.noticeUserId, String(userId));
  reportData = (event: string, key: string, value: string, extra: unknown) =>
    void callHost(OPERATIONS.reportData, event, JSON.stringify({ key, value }), String(extra ?? ''));
  openEmail = (text: string) => void callHost(OPERATIONS.email, text);
  getLogoUrl = () => callHost(OPERATIONS.logoUrl);
  getLogoType = () => callHost(OPERATIONS.logoType) ?? 0;
  closeLoadingLayer() {
    if (this.getIsAndroid()) callHost(OPERATIONS.hideLauncher);
  }
  getLogout = () => console.info('logout');
  getExitGame = () => console.info('logout');
  getSetKeepScreenOn() {}
  getThirdSdkCallPhone() {}
  updateRoleInfo() {}

  // ── this build ──

  getMachineID = () => Utils.getMachineID();
  getControlVersion = () => this.native_version;
  getServerType = () => Constans.SERVERTYPE;
  getSpreadId = () => Constans.SPERDID;
  getLoginType = () => Constans.LGOINTYPE;
  getWwwApiUrl = () => Constans.WWWAPIURL;
  getWwwPayUrl = () => Constans.WWWPAYURL;
  getLoginUrl = () => Constans.LOGINURL;
  getAccountFix = () => '';
  getNickNameFix = () => Constans.NICK_PREFIX;
  /** Everybody has an account of the game's own here: for outside channels, he is a guest. */
  getThirdSdkUid = async () => 'guestLogin';
}
