// Plays the phone's app around the game, for developers and tests: each operation that the game may call, under the names of
// Android and iOS.
import type { Host } from '#engine/app/host';
import type { PhoneFiles } from './PhoneFiles';
import { Store, type StoreSurroundings } from './Store';

export interface Surroundings extends Omit<StoreSurroundings, 'seal'> {
  /** Asks a page of the game server. */
  ask(page: string, fields: Record<string, string>): Promise<Record<string, string> | undefined>;
  /** A photo that the player takes or chooses; nothing when he turns back. */
  photo(camera: boolean): Promise<Uint8Array<ArrayBuffer> | undefined>;
  /** Sends a picture to the pictures' store. */
  upload(fileName: string, photo: Uint8Array<ArrayBuffer>, token: string): Promise<boolean>;
  keepScreenOn(): void;
  restart(): void;
  end(): void;
  /** Operations that this app does not know. */
  readonly lacks?: readonly string[];
}

interface UploadSpec {
  filePath: string;
  fileName: string;
}

/** What iOS calls the same. */
const ON_IOS: Record<string, string> = {
  'iosIAPPay:price:payItem:param:': 'getGooglePay',
  'noticeUserId:': 'noticeUserId',
  'reportData:dataV:userid:': 'reportData',
  'getSKProduct:itemID:productID:': 'gGoogleGoods',
  'reIAPPay:': 'reGoogleOrder',
  'delIAPPay:orderid:': 'delGoogleOrder',
  getLogoUrl: 'getLogoUrl',
  getLogoType: 'getLogoType',
  'sendEmail:': 'sendEmail',
  'openCamera:': 'openCamera',
  'selectPhotoFromGallery:': 'selectPhotoFromGallery',
  'upLoadFileOss:': 'upLoadFileOss',
  'gettokentemp:': 'gettokentemp',
};

export class StandInPhone implements Host {
  readonly store: Store;
  readonly keepScreenOn: () => void;
  readonly restart: () => void;
  readonly end: () => void;
  private userId = '';
  private uploading?: UploadSpec;

  constructor(
    readonly files: PhoneFiles,
    private readonly around: Surroundings,
  ) {
    this.keepScreenOn = around.keepScreenOn;
    this.restart = around.restart;
    this.end = around.end;
    const seal = async (data: string) => (await around.ask('phoneStore', { data }))?.seal;
    this.store = new Store({ ...around, seal });
  }

  get system() {
    return this.around.system;
  }

  call(owner: string, operation: string, ...values: (string | number)[]) {
    const isIos = this.system === 'iOS';
    const name = isIos ? ON_IOS[operation] : operation;
    const work = name && !this.around.lacks?.includes(name) && this.operations[name as keyof typeof this.operations];
    if (!work || !owner.endsWith(isIos ? 'AppController' : 'AppActivity')) throw new Error(`There is no ${operation}`);
    return (work as (...values: unknown[]) => string | undefined)(...(isIos ? values : values.slice(1)));
  }

  private readonly operations = {
    getGooglePay: (productId: string, price: string, payItem: string, extra: string) => {
      const orderId = `GPA.${crypto.randomUUID()}`;
      void this.store.buy({ orderId, productId, userId: this.userId, price, payItem, extra });
      return '';
    },
    reGoogleOrder: () => void this.store.replay(),
    delGoogleOrder: (_userId: string, order: string) => this.store.finish(order),
    gGoogleGoods: (_userId: string | number, id: string, productId: string) => void this.tellPrice(id, productId),
    noticeUserId: (userId: string) => {
      this.userId = userId;
    },
    openCamera: (folder: string, file: string) => this.takePhoto(true, folder, file),
    selectPhotoFromGallery: (folder: string, file: string) => this.takePhoto(false, folder, file),
    upLoadFileOss: (spec: string) => {
      this.uploading = JSON.parse(spec) as UploadSpec;
      this.around.answer('getOsstoken', `PUT!!${this.uploading.fileName}`);
    },
    gettokentemp: (token: string) => void this.upload(token),
    reportData: (event: string, data: string) => console.info('The app counts', event, data),
    sendEmail: (text: string) => console.info('The app writes to the service for', text),
    getLogoUrl: () => '',
    getLogoType: () => '0',
    getHideLauncher: () => '',
  };

  private async tellPrice(id: string, productId: string) {
    const price = await this.around.ask('phonePrice', { productId });
    if (price) this.around.answer('callGoogleGoods', JSON.stringify({ id, ...price }));
  }

  private takePhoto(camera: boolean, folder: string, file?: string) {
    const place = file ? { picPath: folder, picName: file } : JSON.parse(folder);
    const path = place.picPath + place.picName;
    const keep = async () => {
      const photo = await this.around.photo(camera);
      if (photo) await this.files.write(path, photo);
      return !!photo;
    };
    keep()
      .catch(() => false)
      .then((taken) => this.around.answer('takePhotoSaveResult', taken ? path : 'fail'));
    return '';
  }

  private async upload(token: string) {
    const { filePath, fileName } = this.uploading!;
    const photo = await this.files.read(filePath);
    const isUp = !!photo && (await this.around.upload(fileName, photo, token).catch(() => false));
    this.around.answer(isUp ? 'UploadOnSuccess' : 'UploadOnFail', fileName);
  }
}
