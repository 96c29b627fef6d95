// Brings a cut line back: logs in again, some ten times, with the token that the player already holds.

import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { platform } from '#engine/platform';
import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { notices } from '../base/notices';
import { GameUtil } from '../player/GameUtil';
import { LoginManager } from '../player/LoginManager';
import { room } from '../player/room';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { ConnectionManager } from '../session/ConnectionManager';
import { loginOut } from '../session/changeScene';
import { netCutDownBackToLogin } from './backToLogin';
import { errorNode } from './errors';
import { socketLogin } from './road';
import { WebSocketUtil } from './WebSocketUtil';

declare module '#engine/events' {
  interface Payloads {
    GAME_NET_CUTDOWN: [];
    RECONNECT_HALL_SUCCESS: [];
    CLOSELOGINNETCUTEVENT: [];
  }
}

const MOST_ATTEMPTS = 10;
/** Seconds until the player sees that the line is cut: most cuts are mended sooner. */
const NOTICE_AFTER = 1;
/** Seconds until he also sees for how long the game will go on trying. */
const COUNT_AFTER = 30;
/** The name by which its notice is closed again. */
const NOTICE = 'lineCut';

type Attempt = 'back' | 'refused' | 'unanswered';

const line = ConnectionManager.instance;
let loops = 0;
/** Ends the attempt that waits, and the next one begins. */
let loginLost = () => {};

/**
 * Called when a scene has come. If the line was cut during the change, that is dealt with now: the message about it went with the
 * scene before.
 */
export function sceneEntered(name: string) {
  line.currentSceneName = name;
  if (name === ConstantVals.GAMESCENENAME && LoginManager.isReconnecting) seatLost();
  if (name === ConstantVals.LOGINSCENENAME || WebSocketUtil.getWebSocketUtil().checkOpen()) return;
  if (line.isUnwatched) netCutDownBackToLogin();
  else lineCut();
}

/** The connection has closed, and not by our doing. A table is lost with it; the hall stays. */
export function lineCut() {
  const scene = line.currentSceneName;
  console.info(`网络连接断开了所在场景是:${scene}`);
  if (scene === ConstantVals.HALLSCENENAME) {
    LoginManager.isReconnectHall = true;
    LoginManager.isReconnecting = room.checkInGame(); // his table is still loading: he learns there that it is lost
    room.isLoggingInToGame = false; // what was asked for on the way there gets no answer: the next tap begins anew
    comeBack();
  } else if (scene === ConstantVals.GAMESCENENAME) {
    if (!LoginManager.isReconnecting) seatLost();
    if (LoginManager.isConnectTimeOut) return;
    LoginManager.isReconnecting = true;
    comeBack();
  }
}

function seatLost() {
  GameUtil.instance.netClose = true; // whatever still goes on at the table would only be refused
  room.wishAnew(); // and whatever is under way for another seat has nothing more to say
  tellPlayer(Language.lang('connect_net_error2'), toHall, errorNode());
}

function toHall() {
  LoginManager.isReconnecting = false;
  loginOut();
}

function comeBack() {
  if (line.isUnwatched) return;
  if (line.isTrying) {
    if (WebSocketUtil.waits(ClientCmd.GAME_LOGIN_LGOIN_SERVER)) return; // it opens the next line
    WebSocketUtil.clearLoginReadCmd(); // at once, since the next line may be open already
    return loginLost();
  }
  line.isTrying = true;
  bus.emit(ConstantVals.GAME_NET_CUTDOWN);
  void logInAgain();
}

async function logInAgain() {
  const loop = ++loops;
  const began = platform.ticks();
  let result: Attempt = 'unanswered';
  for (let attempt = 1; attempt <= MOST_ATTEMPTS && result === 'unanswered'; attempt++) {
    console.info(`重练登录 ${attempt}`);
    const cancelNotice = frame.after(NOTICE_AFTER, () => showReconnecting((platform.ticks() - began) / 1000));
    WebSocketUtil.clearLoginReadCmd(); // what waits would come before the login, and log him out
    line.isConnectingLogin = true;
    result = await attemptLogin();
    cancelNotice();
    if (loop !== loops) return;
    line.isConnectingLogin = false;
    // the Login scene comes, or the player has been told why it will
    if (!line.isTrying || line.isUnwatched) return end();
  }
  end();
  if (result === 'unanswered') {
    console.info('网络重连失败');
    netCutDownBackToLogin();
  } else if (result === 'back') {
    bus.emit(ConstantVals.RECONNECT_HALL_SUCCESS); // Spare: nobody listens
    notices.closeToast();
  }
}

function end() {
  line.isTrying = false;
  LoginManager.isReconnectHall = false;
  notices.closeToast(NOTICE);
  bus.emit(ConstantVals.CLOSELOGINNETCUTEVENT);
}

/** In the hall, taps would lead nowhere meanwhile; at a table, a box tells already what has happened. */
function showReconnecting(seconds: number) {
  if (line.currentSceneName !== ConstantVals.HALLSCENENAME) return;
  if (seconds < COUNT_AFTER) return notices.popToast(Language.lang('networkdibreak'), NOTICE, 'wait', 0);
  notices.closeToast(NOTICE);
  PopLayerManager.popView(ViewConstantVals.reconnect);
}

const attemptLogin = () =>
  new Promise<Attempt>((resolve) => {
    loginLost = () => resolve('unanswered');
    const answered = (answer: unknown) => resolve(answer ? 'back' : 'refused');
    void socketLogin(answered, () => resolve('unanswered'));
  });
