// The ways back to the Login scene that do not wait for the server.

import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { LoginManager } from '../player/LoginManager';
import { room } from '../player/room';
import { closeBoxes, tellPlayer } from '../popups/messageBox';
import { loadScene } from '../session/changeScene';
import { WebSocketUtil } from './WebSocketUtil';

/** Seconds that a login which is already on its way has, before the player is sent to the Login scene. */
const GRACE = 5;

/** Leaves everything as it is and shows the Login scene. */
export async function backToLogin() {
  WebSocketUtil.closeSocket();
  LoginManager.login = LoginManager.login.next();
  room.wishAnew();
  closeBoxes(); // their buttons lead on into a game that he has left
  const entered = await loadScene(ConstantVals.LOGINSCENENAME);
  if (!entered) tellPlayer(Language.lang('LoadingError'), ['loading_reload', platform.reload]);
}

/** The server cannot be reached any more. */
export function netCutDownBackToLogin() {
  notices.closeToast();
  closeBoxes(); // one is enough: it may have been said that the seat is lost
  tellPlayer(Language.lang('connect_net_error2'), backToLogin);
}

/** Somebody wants the player to log in anew; a login in time makes it needless. */
export function startBackToLoginSchedule() {
  const cancel = frame.after(GRACE, () => {
    bus.off(ConstantVals.LOGIN_TO_HALL, cancel);
    netCutDownBackToLogin();
  });
  bus.once(ConstantVals.LOGIN_TO_HALL, cancel);
}
