// The way from scene to scene.

import { audio } from '#engine/audio';
import { guarded } from '#engine/frame';
import type { Node } from '#engine/node';
import { alive } from '#engine/owner';
import { platform } from '#engine/platform';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import { notices } from '../base/notices';
import { tell } from '../net/requests';
import { GameUtil } from '../player/GameUtil';
import { room } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { ClientCmd } from '../proto/ClientCmd';
import { ConnectionManager } from './ConnectionManager';

const { HALLSCENENAME } = ConstantVals;

/** What the "Load" scene does between two others. */
export abstract class Passage extends MyComponent {
  /** Where it leads. */
  sceneName = '';
  /** Runs when the new scene is about to be loaded. */
  callBack?: () => void;
  /** The hall needs no progress bar. */
  abstract hideLoadingNode(): void;
}

/**
 * `launched` runs before the first frame of the new scene. False when there is no such scene: the old one stays. Once another one has
 * been asked for, nothing goes on.
 */
export function loadScene(name: string, launched?: (scene: Node) => void) {
  const shown = stage.show(name, (scene) => {
    notices._toastMap.clear(); // whoever waited is gone
    launched?.(scene);
  });
  return alive(shown, stage.change);
}

/** Changes scenes by way of "Load". `done` runs when the new scene is about to be loaded. */
export async function gotoScene(target: string, done?: () => void) {
  const { instance } = GameUtil;
  room.eightMatch = false;
  if (ConnectionManager.instance.isInGame) {
    room.isExchangingScene = true;
    audio.stopEffects();
  }
  instance.endSkills();
  if (target === HALLSCENENAME) {
    room.wishAnew(); // no seat
    tell(ClientCmd.GAME_LEAVE_ROOM); // nor one that is just being given to him
    room.isGameToHall = true;
  }

  const changed = await loadScene('Load', (scene) => {
    const load = scene.getBelow(Passage)!;
    if (target === HALLSCENENAME) {
      load.hideLoadingNode();
      ConnectionManager.instance.currentSceneName = target;
    }
    load.sceneName = target;
    load.callBack = () => {
      if (done) guarded(done);
      instance.netClose = false;
    };
  });
  if (!changed) tellPlayer(Language.lang('LoadingError'), ['loading_reload', platform.reload]);
}

/** Leaves the table for the hall. */
export function loginOut() {
  gotoScene(HALLSCENENAME);
}
