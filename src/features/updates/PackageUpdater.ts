// A whole new app: asks whether there is one, and brings it, or leads to where it can be had.

import { ConstantVals } from '../../core/base/ConstantVals';
import { GlobalConfig } from '../../core/base/GlobalConfig';
import { HttpUtil } from '../../core/line/HttpUtil';
import { HandleMsgPack } from '../../core/net/HandleMsgPack';
import { MySdk } from '../../core/phone/MySdk';
import { GameUtil } from '../../core/player/GameUtil';
import { PlayerData } from '../../core/player/PlayerData';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { NEW_APP } from '../../core/proto/RedPointID';
import { download, type Received } from '../../engine/app/download';
import { digestOf, isGenuine } from '../../engine/app/signature';
import { bring } from '../../engine/bring';
import { bus } from '../../engine/events';
import { platform } from '../../engine/platform';
import { APP_SHOW, stage } from '../../engine/stage';
import type { PackageUpdateLayer } from './PackageUpdateLayer';
import { makersKey } from './packs';

/** What the update service answers. */
interface Answer {
  status?: string;
  updateType?: string;
  updateMode?: string;
  pageUrl?: string;
  updateUrl?: string;
  /** SHA-256 of the package, and the maker's signature of that. */
  updateDigest?: string;
  updateSign?: string;
}

/** Of the new app. */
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
  /** Offers the update. */
  WaitStart,
  Updating,
  /** Sends the player to the page where it can be had. */
  ManualUpdate,
}

export interface UpdateOffer {
  readonly updateState: UpdateState;
  /** There is no playing without it. */
  readonly mustUpdate: boolean;
  /** The player has asked for it himself. */
  readonly grayUpdate: boolean;
  readonly downloadPageUrl: string;
  readonly app: Package;
  /** Once the page has closed. */
  readonly callback: () => unknown;
}

/** How urgent a new app is; any other number but 0 is an offer. */
const [NONE, FORCED, GRAY] = [0, 2, 3];

const PATIENCE = 10_000;
const LARGEST_APP = 500 << 20;
const GAME = 7016;

export class PackageUpdater {
  private static only?: PackageUpdater;
  private mode = '-1';
  private isDownloading = false;

  /** Each login brings the red marks anew, and says whether updates are forced. */
  constructor() {
    for (const news of [ClientCmd.SYSTEM_CONF, ClientCmd.REDPOINT_ONLINE_SYNC]) {
      HandleMsgPack.getHandleMsgPack().regCmd(this, news, this.showBadge);
    }
  }

  static getInstance() {
    PackageUpdater.only ??= new PackageUpdater();
    return PackageUpdater.only;
  }

  /** As the service said it last; "-1" before. */
  get updateMode() {
    return this.mode;
  }

  /** Nobody is asked at the start whether he wants a gray update: the red mark leads to it. */
  private showBadge() {
    const show = Number(this.mode) === GRAY && !PlayerData.checkForceUpdateOpen();
    PlayerData.refreshRedPoint({ redpoint: { id: NEW_APP, show } });
    bus.emit(ConstantVals.CLIENT_CANCEL_RED);
  }

  private get filePath() {
    return `${platform.host!.files.writable}temp_package.apk`;
  }

  /** `callback` follows once, at once or when the player has closed the offer. Gray updates are for those who ask for them. */
  async checkPackageUpdate({ callback, grayUpdate }: { callback: () => unknown; grayUpdate: boolean }) {
    if (!platform.host) return void callback();
    const canInstall = platform.host.system === 'Android' && MySdk.ins.getCheckbInstall();
    const status = await this.getTempPackagedStatus(canInstall ? 'android' : 'ios');
    const { isupate, mustManualUpdate, downloadPageUrl } = status;
    if (isupate === NONE || (isupate === GRAY && !grayUpdate)) return void callback();
    const { downloadApkUrl: url, digest, signature } = status;
    // what nobody has signed is not installed from here
    const byHand = !canInstall || mustManualUpdate || !signature;
    await this.openUpdateLayer({
      updateState: byHand ? UpdateState.ManualUpdate : UpdateState.WaitStart,
      mustUpdate: isupate === FORCED,
      grayUpdate: isupate === GRAY,
      downloadPageUrl,
      app: { url, digest, signature },
      callback,
    });
  }

  /** Without an answer that makes sense, there is nothing new. */
  private async getTempPackagedStatus(platformString: string): Promise<Status> {
    const query = await this.queryOf(platformString);
    const answer = query && (await this.ask(query));
    const { updateType, updateMode = '', pageUrl, updateUrl, updateDigest, updateSign } = answer || {};
    if (answer) this.mode = updateMode;
    this.showBadge();
    return {
      isupate: Number(updateMode) || NONE,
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
      HttpUtil.httpReq(service, query, answered, () => resolve(undefined), false, PATIENCE);
    });
  }

  private async openUpdateLayer(offer: UpdateOffer) {
    const canvas = stage.scene?.find('Canvas');
    const layer = canvas && (await bring<PackageUpdateLayer>('./PackageUpdater/PackageUpdateLayer', canvas));
    if (layer) layer.setDownloadConfig(offer);
    else offer.callback();
  }

  /**
   * Fetches the new app, and hands it to the phone's installer if it is the maker's. Gives what has gone wrong, as a key of
   * words. `back` follows when the player returns from there.
   */
  async createDownload({ url, digest, signature }: Package, progress: Received, back: () => void) {
    if (this.isDownloading) return undefined;
    this.isDownloading = true;
    let trouble: string | undefined = 'update_broken';
    try {
      const app = await download(url, LARGEST_APP, progress);
      if (!app) throw new Error('it cannot be fetched');
      trouble = 'update_foreign';
      const isMakers = await isGenuine(new TextEncoder().encode(`app ${digest}`), signature, makersKey());
      if (!isMakers || (await digestOf(app)) !== digest) throw new Error('somebody else has made it');
      trouble = 'update_full';
      await platform.host!.files.write(this.filePath, app);
      trouble = undefined;
      bus.once(APP_SHOW, back);
      MySdk.ins.getInstallApp(this.filePath);
    } catch (error) {
      console.warn('The new app is not installed:', error);
    } finally {
      this.isDownloading = false;
    }
    return trouble;
  }
}
