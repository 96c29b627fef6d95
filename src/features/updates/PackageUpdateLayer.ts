// The page that offers a newer app. If the player can't play without it, the page stays until he has it.
import type { Received } from '#engine/app/download';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';
import { type ProgressBar, setWords } from '#ui';
import { PackageUpdater, type UpdateOffer, UpdateState } from './PackageUpdater';

const KB = 1024;

export class PackageUpdateLayer extends Component {
  /** The contents of the page, one for each state. */
  readonly statusList!: readonly Node[];
  readonly goToUpdateBtn!: Node;
  readonly passUpdateBtn!: Node;
  /**
   * Takes the place of the other button after a failure, if the player can't play without the update: it opens the download
   * page.
   */
  readonly byHandBtn!: Node;
  readonly offerLabel!: Label;
  readonly manualCloseBtn!: Node;
  readonly progress!: ProgressBar;
  readonly percentLabel!: Label;
  readonly speedLabel!: Label;
  private downloadedBytes = 0;
  private countedBytes = 0;
  private downloadConfig?: UpdateOffer;

  override onLoad() {
    this.node.blocks();
  }

  setDownloadConfig(offer: UpdateOffer) {
    this.downloadConfig = offer;
    this.show(offer.updateState);
    if (offer.mustUpdate) {
      this.goToUpdateBtn.x = 0;
      this.passUpdateBtn.active = this.manualCloseBtn.active = false;
    }
    if (offer.updateState === UpdateState.WaitStart && offer.grayUpdate) void this.onClickConfirm();
  }

  private show(state: UpdateState) {
    for (const [shownFor, page] of this.statusList.entries()) page.active = shownFor === state;
  }

  async onClickConfirm() {
    this.show(UpdateState.Updating);
    this.downloadedBytes = this.countedBytes = 0;
    this.schedule(this.showSpeed, 1);
    const progress: Received = (...bytes) => this.isValid && this.onProgress(...bytes);
    const back = () => this.isValid && this.onBackToFront();
    const updater = PackageUpdater.getInstance();
    const { app, mustUpdate } = this.downloadConfig!;
    const trouble = await this.alive(updater.createDownload(app, progress, back));
    if (!trouble) return;
    // if he has to update, the player can try again or open the download page; otherwise he can also play on
    setWords(this.offerLabel, trouble);
    if (mustUpdate) {
      this.goToUpdateBtn.x = -this.byHandBtn.x;
      this.byHandBtn.active = true;
    }
    this.show(UpdateState.WaitStart);
  }

  /** Shows the progress of the download. The bar stays empty if the size of the file isn't known. */
  onProgress(received: number, expected: number) {
    this.downloadedBytes = received;
    const part = expected ? received / expected : 0;
    this.progress.progress = part;
    this.percentLabel.text = `${Math.ceil(100 * part)}%`;
  }

  private readonly showSpeed = () => {
    const speed = (this.downloadedBytes - this.countedBytes) / KB;
    this.countedBytes = this.downloadedBytes;
    this.speedLabel.text = speed >= KB ? `(${(speed / KB).toFixed(2)}MB/S)` : `(${Math.ceil(speed)}KB/S)`;
  };

  /** Called when the player comes back from the phone's installer. */
  onBackToFront() {
    if (!this.downloadConfig!.mustUpdate) this.onClickClose();
  }

  onClickClose() {
    this.node.destroy();
    this.downloadConfig!.callback();
  }

  onClickManualUpdate() {
    const { downloadPageUrl } = this.downloadConfig!;
    if (/^https?:/.test(downloadPageUrl)) platform.open(downloadPageUrl);
  }
}
