// Before a login, the version service is asked whether players may come in.

import { Language } from '../base/Language';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ask, tell } from '../popups/tips';
import { askVersion } from '../updates/version';

/** Goes on with the login, which finds the notice up; or says why not. */
export async function whenOpen(login: () => void) {
  const { door } = await askVersion(true);
  if (door === 'open') return login();
  PopLayerManger.closeToast();
  if (door === 'maintenance') tell(Language.lang('hotUpdate_error2'));
  else ask(Language.lang('hotUpdate_error3'), () => whenOpen(login));
}
