// At the start on a phone: updates the game, then looks for a newer app, and only then opens the login.

import { ConstantVals } from '#core/base/ConstantVals';
import { GlobalConfig } from '#core/base/GlobalConfig';
import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { StorageKeys } from '#core/base/StorageKeys';
import type { I18nRichText } from '#core/i18n/localized';
import { umCounter } from '#core/phone/counter';
import { MySdk } from '#core/phone/MySdk';
import { askPlayer } from '#core/popups/messageBox';
import { bring } from '#engine/bring';
import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { HotUpdate } from './HotUpdate';
import { PackageUpdater } from './PackageUpdater';
import { type Ended, HotCode, type PackUpdate } from './PackUpdate';

/** The seconds until an update is tried again. */
const PAUSE = 1;

/** Shows the update in `place`. If it has brought new files, the app restarts; otherwise `open` is called. */
export async function updateApp(place: Node, version: I18nRichText, open: () => void) {
  const update = await bring<HotUpdate>('updates/HotUpdate', place, { prepare: () => place.clear() });
  if (!update) return;
  await PackageUpdater.getInstance().removeDownload(); // the update may need the room
  const run = () => update.hotUpdate(ended);
  const showVersion = (scripts: string) => version.init('login_version', [`${GlobalConfig.resVersion}Res${scripts}`]);

  const checkForceUpdate = () =>
    void PackageUpdater.getInstance().checkPackageUpdate({ callback: open, grayUpdate: false, owner: update });

  const ended: Ended = (code, message) => {
    console.info(message);
    if (code === HotCode.UPDATE_FINISHED) {
      MySdk.ins.reportData('Download_Complete', 'HotUpdateFinish', '1');
      umCounter('A_GameStartHotUpdateFinish', '新热更新完成');
      restartSoon();
      showVersion(GlobalConfig.jsVersion);
    } else if (code === HotCode.ALREADY_UP_TO_DATE) {
      showVersion(platform.storage.getItem(StorageKeys.JS_VERSION_SERVERCONTROL) || ConstantVals.version);
      frame.after(0, checkForceUpdate, update);
    } else {
      tryAgain(code, update, run);
    }
  };
  umCounter('A_GameStartHotUpdateStart', '新热更新开始');
  run();
}

/** Restarts the app. It waits a moment, so that the new version has been noted. */
export function restartSoon() {
  platform.storage.setItem('bNeedRestart', '1');
  frame.after(0, () => platform.host?.restart());
}

/** After a failed update, the player can only try again or quit: the game doesn't run without the newest files. */
export function tryAgain(code: HotCode, update: PackUpdate, begin: () => void) {
  notices.closeToast();
  const isFull = code === HotCode.DISK_FULL;
  const canGoOn = isFull || code === HotCode.UPDATE_FAILED;
  const again = canGoOn ? () => update.retry() : begin;
  const later = () => void frame.after(PAUSE, again, update);
  askPlayer(
    Language.lang(isFull ? 'update_full' : 'hotUpdate_error'),
    ['common_retry', later],
    ['login_quit', () => MySdk.ins.endGame()],
  );
}
