// Before a login, the version service is asked whether players may come in.

import { Language } from '../base/Language';
import { askPlayer, tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { askVersion } from '../updates/version';

/** Goes on with the login, which finds the notice up; or says why not. */
export async function whenOpen(login: () => void) {
  const { door } = await askVersion(true);
  if (door === 'open') return login();
  PopLayerManager.closeToast();
  if (door === 'maintenance') tellPlayer(Language.lang('hotUpdate_error2'));
  else askPlayer(Language.lang('hotUpdate_error3'), () => whenOpen(login));
}
