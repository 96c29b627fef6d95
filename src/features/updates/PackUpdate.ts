// The base of updates on a phone, of the game or of a language: it downloads the newest files and shows the progress.
import { GlobalConfig } from '#core/base/GlobalConfig';
import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { AssetManager, type Outcome } from '#engine/app/AssetManager';
import { audio } from '#engine/audio';
import { guarded } from '#engine/frame';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';
import { type ProgressBar, wordsOf } from '#ui';
import { compareVersions, type GamePack, makersKey, SEARCH_PATHS } from './packs';

export enum HotCode {
  ERROR_NO_LOCAL_MANIFEST,
  ERROR_DOWNLOAD_MANIFEST,
  ERROR_PARSE_MANIFEST,
  UPDATE_FAILED,
  ERROR_UPDATING,
  ERROR_DECOMPRESS,
  ALREADY_UP_TO_DATE,
  UPDATE_FINISHED,
  /** The phone has too little free space. */
  DISK_FULL,
}

export type Ended = (code: HotCode, message: string) => void;

const ENDS: Record<Outcome, readonly [HotCode, string]> = {
  noLocalManifest: [HotCode.ERROR_NO_LOCAL_MANIFEST, 'No local manifest file found, hot update skipped.'],
  noRemoteManifest: [HotCode.ERROR_DOWNLOAD_MANIFEST, 'Fail to download manifest file, hot update skipped.'],
  upToDate: [HotCode.ALREADY_UP_TO_DATE, 'Already up to date with the latest remote version.'],
  failed: [HotCode.UPDATE_FAILED, 'Update failed. '],
  full: [HotCode.DISK_FULL, 'No room for the update. '],
  finished: [HotCode.UPDATE_FINISHED, 'Update finished. '],
};

/** How many files are downloaded at the same time on Android, whose connections can't handle more. */
const ANDROID_AT_ONCE = 2;
/** From so many percent on, the bar is shown full. */
const NEARLY_DONE = 98;

export abstract class PackUpdate extends MyComponent {
  readonly totalLabel!: Label;
  readonly totalProgressBar!: ProgressBar;
  /** The key of the words beside the bar. */
  protected abstract readonly progressWords: string;
  private assets?: AssetManager;
  private pack?: GamePack;
  private ended?: Ended;
  private isUpdating = false;
  private canRetry = false;
  private newest = '';

  override onLoad() {
    super.onLoad();
    this.totalProgressBar.progress = 0;
  }

  /** After a failure, downloads what is still missing. `ended` is called again. */
  retry() {
    if (this.canRetry) void this.run();
  }

  protected updatePack(pack: GamePack, ended: Ended) {
    if (!platform.host || this.isUpdating) return;
    this.pack = pack;
    this.ended = ended;
    const compare = (a: string, b: string) => this.versionCompareHandle(a, b);
    this.assets = new AssetManager(pack, compare, makersKey(), GlobalConfig.web_url);
    if (platform.host.system === 'Android') this.assets.atOnce = ANDROID_AT_ONCE;
    void this.run();
  }

  /** Compares two versions, and notes both: below 0 if the second is newer. */
  versionCompareHandle(running: string, newest: string) {
    this.newest = newest;
    if (this.pack) platform.storage.setItem(this.pack.versionKey, running);
    return compareVersions(running, newest);
  }

  private async run() {
    if (this.isUpdating) return;
    const assets = this.assets!;
    this.isUpdating = true;
    this.canRetry = false;
    const outcome = await this.alive(assets.update((...progress) => this.isValid && this.showProgress(...progress)));
    this.isUpdating = false;
    this.canRetry = outcome === 'failed' || outcome === 'full';
    const [code, message] = ENDS[outcome];
    guarded(() => this.ended?.(code, message + (this.canRetry ? assets.missing.join(', ') : '')));
    if (outcome === 'finished') this.keep(assets.searchPaths);
  }

  /** Notes that the new version runs from the next start on. Until then, the running one goes on reading its own files. */
  private keep(searchPaths: readonly string[]) {
    platform.storage.setItem(SEARCH_PATHS, JSON.stringify(searchPaths));
    platform.storage.setItem(this.pack!.versionKey, this.newest);
    AudioManager.stopBg();
    audio.stopEffects();
  }

  private showProgress(done: number, total: number, path?: string) {
    if (path) console.debug(`Updated file: ${path}`);
    if (done === total) return;
    let percent = Math.floor((100 * done) / total) || 0;
    if (percent > NEARLY_DONE) percent = 100;
    this.totalProgressBar.progress = percent === 100 ? 1 : done / total;
    this.totalProgressBar.active = percent > 1;
    if (percent > 1) this.totalLabel.text = `${wordsOf(this.progressWords)}${percent}%`;
  }
}
