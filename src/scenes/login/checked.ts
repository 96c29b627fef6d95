// Asks the version service before a login whether players may come in.

import { Language } from '#core/base/Language';
import { notices } from '#core/base/notices';
import { LoginManager } from '#core/player/LoginManager';
import { askPlayer, tellPlayer } from '#core/popups/messageBox';
import { alive } from '#engine/owner';
import { askVersion } from '#features/updates/version';

/** Logs in if the servers are open; otherwise, tells the player why not. The notice to wait stays for the login. */
export async function whenOpen(login: () => void) {
  const { door } = await alive(askVersion(true), LoginManager.login);
  if (door === 'open') return login();
  notices.closeToast();
  if (door === 'maintenance') tellPlayer(Language.lang('hotUpdate_error2'));
  else askPlayer(Language.lang('hotUpdate_error3'), ['common_retry', () => whenOpen(login)]);
}
