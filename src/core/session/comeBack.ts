// Brings a page back that misses a script because the server has a new build. The player keeps all that he is busy with: the page
// waits until he is in the hall or not logged in, and no window is open. At a table, it never comes back.

import { pause } from '#engine/frame';
import { comeBackFrom, isOutdated } from '#engine/newBuild';
import { stage } from '#engine/stage';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { room } from '../player/room';
import { PopLayerManager } from '../popups/PopLayerManager';

/** Seconds in which the player reads why the page goes. */
const READ = 2;

const HARMLESS: readonly string[] = [ConstantVals.LOGINSCENENAME, ConstantVals.HALLSCENENAME];

const isBusy = () => !HARMLESS.includes(stage.sceneName) || room.isLoggingInToGame || PopLayerManager.isAnyOpen();

let isComing = false;

/** To be called whenever a script can't be loaded. Nothing happens if the server has no new build. */
export async function comeBack() {
  if (isComing || !(await isOutdated())) return;
  if (isComing) return; // another script has been missed meanwhile
  isComing = true;
  do {
    notices.closeToast('new_build');
    while (isBusy()) await pause(1);
    notices.popToast(Language.lang('new_build'), 'new_build', 'wait', 0); // it also keeps the player from beginning anything
    await pause(READ);
  } while (isBusy()); // he may have been on his way to a table
  isComing = false;
  comeBackFrom(stage.sceneName);
}
