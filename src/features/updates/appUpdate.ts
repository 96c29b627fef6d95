// At the start on a phone: the newest game first, then the newest app, and only then the login.

import { ConstantVals } from '../../core/base/ConstantVals';
import { GlobalConfig } from '../../core/base/GlobalConfig';
import { Language } from '../../core/base/Language';
import type { I18nRichText } from '../../core/i18n/localized';
import { umCounter } from '../../core/phone/counter';
import { MySdk } from '../../core/phone/MySdk';
import { askPlayer } from '../../core/popups/messageBox';
import { PopLayerManager } from '../../core/popups/PopLayerManager';
import { bring } from '../../engine/bring';
import { frame } from '../../engine/frame';
import type { Node } from '../../engine/node';
import { platform } from '../../engine/platform';
import type { HotUpdate } from './HotUpdate';
import { PackageUpdater } from './PackageUpdater';
import { type Ended, HotCode, type PackUpdate } from './PackUpdate';

/** Seconds between the player's wish to try again and the next try. */
const PAUSE = 1;

/** Shows the update in `place`; `open` follows when the running version is the newest. Otherwise the app starts anew. */
export async function updateApp(place: Node, version: I18nRichText, open: () => void) {
  const update = await bring<HotUpdate>('updates/HotUpdate', place, { prepare: () => place.clear() });
  if (!update) return;
  const run = () => update.hotUpdate(ended);
  const showVersion = (scripts: string) => version.init('login_version', [`${GlobalConfig.resVersion} Res${scripts}`]);

  const checkForceUpdate = () =>
    void PackageUpdater.getInstance().checkPackageUpdate({ callback: open, grayUpdate: false });

  const ended: Ended = (code, message) => {
    console.info(message);
    if (code === HotCode.UPDATE_FINISHED) {
      MySdk.ins.reportData('Download_Complete', 'HotUpdateFinish', '1');
      umCounter('A_GameStartHotUpdateFinish', '新热更新完成');
      restartSoon();
      showVersion(GlobalConfig.jsVersion);
    } else if (code === HotCode.ALREADY_UP_TO_DATE) {
      showVersion(platform.storage.getItem(ConstantVals.JS_VERSION_SERVERCONTROL) || ConstantVals.version);
      frame.after(0, checkForceUpdate, update);
    } else {
      tryAgain(code, update, run);
    }
  };
  umCounter('A_GameStartHotUpdateStart', '新热更新开始');
  run();
}

/** By then, what the update leaves for the next start is noted. */
export function restartSoon() {
  platform.storage.setItem('bNeedRestart', '1');
  frame.after(0, () => platform.host?.restart());
}

/** Without the newest files there is no playing: the player tries again or ends the app. */
export function tryAgain(code: HotCode, update: PackUpdate, begin: () => void) {
  PopLayerManager.closeToast();
  const isFull = code === HotCode.DISK_FULL;
  const again = isFull || code === HotCode.UPDATE_FAILED ? () => update.retry() : begin;
  const later = () => void frame.after(PAUSE, again, update);
  askPlayer(
    Language.lang(isFull ? 'update_full' : 'hotUpdate_error'),
    ['common_retry', later],
    ['login_quit', () => MySdk.ins.endGame()],
  );
}
