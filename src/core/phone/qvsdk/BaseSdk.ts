// What the class of each platform has to offer to the game.
import type { UploadSpec } from '../NativeBridge';

export type Done = (message?: string) => void;
export type Reply = (text: string) => void;

/** An order at the phone's store, as the game gives it. */
export type Order = [
  userId: number,
  /** The store ids of Apple and Google, with "|" between them. */
  productIds: string,
  price: number | string,
  spreadId: number,
  extra: string,
  payItem: string,
  version: string,
  payRoot: string | null,
  nothing?: () => void,
  done?: Done,
];

export abstract class BaseSdk {
  abstract getMachineID(): string;
  abstract getControlVersion(): string;
  abstract getLogoUrl(): string | null;
  abstract getLogout(): void;
  abstract getServerType(): string;
  /** Spare: nothing uses it at present. */
  abstract getExitGame(): void;
  abstract getSetKeepScreenOn(): void;
  abstract getThirdSdkCallPhone(phone: string): void;
  abstract getThirdSdkUid(spreadId: number, channel: string): Promise<string>;
  abstract pay(...order: Order): void;
  abstract noticeUserId(userId: number): void;
  abstract reportData(event: string, key: string, value: string, extra: unknown): void;
  abstract gGoogleGoods(userId: number, text: string, products: string, onPrice: Reply): void;
  abstract rGoogleGoods(userId: number, done: Done): void;
  abstract updateRoleInfo(info: unknown): void;
  abstract getSpreadId(): number;
  abstract getAccountFix(): string;
  abstract getNickNameFix(): string;
  abstract getLoginType(): number;
  abstract getLogoType(): string | number;
  abstract getWwwApiUrl(): string;
  abstract getWwwPayUrl(): string;
  abstract getLoginUrl(): string;
  abstract closeLoadingLayer(): void;
  abstract getDIYPhotoPath(folder: string, file: string, onPath: Reply): void;
  abstract getSelectPhotoPath(folder: string, file: string, onPath: Reply): void;
  abstract getUpLoadFileOss(spec: UploadSpec, ...steps: Reply[]): boolean;
  abstract getOSSToken(token: string): void;
  abstract openEmail(text: string): void;
}
