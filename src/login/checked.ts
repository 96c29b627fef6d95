// Before a login, the version service is asked whether players may come in.
import { ask, tell } from '../commonpopview/tips';
import { Language } from '../config/Language';
import { askVersion } from '../hot/version';
import { PopLayerManger } from '../manager/PopLayerManger';

/** Goes on with the login, which finds the notice up; or says why not. */
export async function whenOpen(login: () => void) {
  const { door } = await askVersion(true);
  if (door === 'open') return login();
  PopLayerManger.closeToast();
  if (door === 'maintenance') tell(Language.lang('hotUpdate_error2'));
  else ask(Language.lang('hotUpdate_error3'), () => whenOpen(login));
}
