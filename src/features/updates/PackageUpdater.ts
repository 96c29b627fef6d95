// Updates the whole app on a phone: asks the update service for a newer one, downloads and installs it, or opens the page where
// it can be downloaded.

import { ConstantVals } from '#core/base/ConstantVals';
import { SECOND } from '#core/base/days';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { HttpUtil } from '#core/line/HttpUtil';
import { HandleMsgPack } from '#core/net/HandleMsgPack';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { NEW_APP } from '#core/proto/RedPointID';
import { download, type Received } from '#engine/app/download';
import { digestOf, isGenuine } from '#engine/app/signature';
import { bring } from '#engine/bring';
import { bus } from '#engine/events';
import { alive, type Owner } from '#engine/owner';
import { platform } from '#engine/platform';
import { APP_SHOW, stage } from '#engine/stage';
import type { PackageUpdateLayer } from './PackageUpdateLayer';
import { makersKey } from './packs';

/** The answer of the update service. */
interface Answer {
  status?: string;
  updateType?: string;
  updateMode?: string;
  pageUrl?: string;
  updateUrl?: string;
  /** The SHA-256 digest of the app file, and its maker's signature of that digest. */
  updateDigest?: string;
  updateSign?: string;
}

/** Where the new app is, and how to check it. */
export interface Package {
  readonly url: string;
  readonly digest: string;
  readonly signature: string;
}

interface Status {
  isupate: number;
  downloadPageUrl: string;
  downloadApkUrl: string;
  mustManualUpdate: boolean;
  digest: string;
  signature: string;
}

export enum UpdateState {
  /** The page offers the update. */
  WaitStart,
  Updating,
  /** The page sends the player to where he can download the app by hand. */
  ManualUpdate,
}

export interface UpdateOffer {
  readonly updateState: UpdateState;
  /** The player can't play without the update. */
  readonly mustUpdate: boolean;
  /** The player has asked for the update in the settings. */
  readonly grayUpdate: boolean;
  readonly downloadPageUrl: string;
  readonly app: Package;
  /** Called when the page has closed. */
  readonly callback: () => unknown;
}

interface Check {
  readonly callback: () => unknown;
  readonly grayUpdate: boolean;
  readonly owner: Owner;
}

/** Values of `updateMode`; all others offer the newer app to everybody. */
const UPDATE = {
  none: 0,
  forced: 2,
  /** Only for those who ask in the settings. */
  onRequest: 3,
} as const;

const SERVICE_ANSWERS_WITHIN = 10 * SECOND;
const PAGE = './PackageUpdater/PackageUpdateLayer';
const LARGEST_APP = 500 << 20;
const GAME = 7016;

export class PackageUpdater {
  private static only?: PackageUpdater;
  private mode = '-1';
  private loading?: Promise<string | undefined>;
  /** Shows the download. */
  private page?: { readonly progress: Received; readonly back: () => void };

  /** After each login, the red marks are set anew, and the server says whether everybody has to update. */
  constructor() {
    for (const news of [ClientCmd.SYSTEM_CONF, ClientCmd.REDPOINT_ONLINE_SYNC]) {
      HandleMsgPack.getHandleMsgPack().regCmd(this, news, this.setMark);
    }
  }

  static getInstance() {
    PackageUpdater.only ??= new PackageUpdater();
    return PackageUpdater.only;
  }

  /** The value that the update service has sent last; "-1" before its first answer. */
  get updateMode() {
    return this.mode;
  }

  /** An update for those who ask is not offered at the start: a red mark in the settings tells of it. */
  private setMark() {
    const show = Number(this.mode) === UPDATE.onRequest && !PlayerData.checkForceUpdateOpen();
    PlayerData.refreshRedPoint({ redpoint: { id: NEW_APP, show } });
    bus.emit(ConstantVals.CLIENT_CANCEL_RED);
  }

  private get filePath() {
    return `${platform.host!.files.writable}temp_package.apk`;
  }

  /** Once the phone has installed a new app, its file is only in the way. */
  async removeDownload() {
    await platform.host!.files.remove(this.filePath).catch(console.warn);
  }

  /**
   * Looks for a newer app and offers it. `callback` is called once: at once if there is nothing to offer, otherwise when the
   * player has closed the offer. `grayUpdate`: the player asks for it in the settings. Once `owner` has gone, nothing is offered.
   */
  async checkPackageUpdate({ callback, grayUpdate, owner }: Check) {
    if (!platform.host) return void callback();
    const canInstall = platform.host.system === 'Android' && MySdk.ins.getCheckbInstall();
    const status = await alive(this.getTempPackagedStatus(canInstall ? 'android' : 'ios'), owner);
    const { isupate, mustManualUpdate, downloadPageUrl } = status;
    if (isupate === UPDATE.none || (isupate === UPDATE.onRequest && !grayUpdate)) return void callback();
    const { downloadApkUrl: url, digest, signature } = status;
    // an app without a signature is not installed by the game, only by the player himself
    const byHand = !canInstall || mustManualUpdate || !signature;
    await this.openUpdateLayer({
      updateState: byHand ? UpdateState.ManualUpdate : UpdateState.WaitStart,
      mustUpdate: isupate === UPDATE.forced,
      grayUpdate: isupate === UPDATE.onRequest,
      downloadPageUrl,
      app: { url, digest, signature },
      callback,
    });
  }

  /** Asks the update service. If there is no answer, or one that can't be read, there is no newer app. */
  private async getTempPackagedStatus(platformString: string): Promise<Status> {
    const query = await this.queryOf(platformString);
    const answer = query && (await this.ask(query));
    const { updateType, updateMode = '', pageUrl, updateUrl, updateDigest, updateSign } = answer || {};
    if (answer) this.mode = updateMode;
    this.setMark();
    return {
      isupate: Number(updateMode) || UPDATE.none,
      downloadPageUrl: pageUrl ? `${pageUrl}?${new URLSearchParams(query)}` : '',
      downloadApkUrl: updateUrl ?? '',
      mustManualUpdate: updateType === '1',
      digest: updateDigest ?? '',
      signature: updateSign ?? '',
    };
  }

  private async queryOf(platformString: string) {
    try {
      const text = new TextDecoder().decode(await platform.host!.files.read('qvconfig.json'));
      const { SpreadID } = JSON.parse(text) as { SpreadID: string };
      return {
        datatype: 'json',
        gameid: String(GAME),
        version: GlobalConfig.resVersion,
        platform: platformString,
        channel: `APP${SpreadID}`,
        spreadid: SpreadID,
        ts: String(platform.now()),
      };
    } catch (error) {
      console.warn('The app does not know its channel', error);
      return undefined;
    }
  }

  private ask(query: Record<string, string>) {
    const service = `${GameUtil.getValForKey(ConstantVals.WWWPAY)}/index.php/api/Update/`;
    return new Promise<Answer | undefined>((resolve) => {
      const answered = (answer: Answer | null) => resolve(answer?.status === 'success' ? answer : undefined);
      HttpUtil.httpReq(service, query, answered, () => resolve(undefined), false, SERVICE_ANSWERS_WITHIN);
    });
  }

  private async openUpdateLayer(offer: UpdateOffer) {
    const canvas = stage.scene?.find('Canvas');
    const isWanted = () => !canvas?.find('PackageUpdateLayer'); // otherwise he has tapped twice
    const layer = canvas && (await bring<PackageUpdateLayer>(PAGE, canvas, { isWanted }));
    if (layer) layer.setDownloadConfig(offer);
    else offer.callback();
  }

  /**
   * Downloads the new app, and starts the phone's installer if the signature is right. Returns undefined, or the key of the
   * words that tell what went wrong. `back` is called when the player comes back from the installer. Asked again meanwhile, it
   * goes on, and tells who has asked last.
   */
  createDownload(app: Package, progress: Received, back: () => void) {
    this.page = { progress, back };
    this.loading ??= this.bringApp(app).finally(() => (this.loading = undefined));
    return this.loading;
  }

  private async bringApp({ url, digest, signature }: Package) {
    let trouble: string | undefined = 'update_broken';
    try {
      const app = await download(url, LARGEST_APP, (...bytes) => this.page!.progress(...bytes));
      if (!app) throw new Error('it cannot be fetched');
      trouble = 'update_foreign';
      const isMakers = await isGenuine(new TextEncoder().encode(`app ${digest}`), signature, makersKey());
      if (!isMakers || (await digestOf(app)) !== digest) throw new Error('somebody else has made it');
      trouble = 'update_full';
      await platform.host!.files.write(this.filePath, app);
      trouble = undefined;
      bus.once(APP_SHOW, () => this.page!.back());
      MySdk.ins.getInstallApp(this.filePath);
    } catch (error) {
      console.warn('The new app is not installed:', error);
    }
    return trouble;
  }
}
