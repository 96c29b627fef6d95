// Brings a cut line back: logs in again, some ten times, with the token that the player already holds.

import { ConstantVals } from '../base/ConstantVals';
import { Language } from '../base/Language';
import { bus } from '../engine/events';
import { frame } from '../engine/frame';
import { WebSocketUtil } from '../net/WebSocketUtil';
import { tellPlayer } from '../popups/messageBox';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';
import { netCutDownBackToLogin } from './backToLogin';
import { errorNode } from './errors';
import { GameUtil } from './GameUtil';
import { LoginManger } from './LoginManger';
import { socketLogin } from './road';

const MOST_ATTEMPTS = 10;
/** Seconds until the player sees that the line is cut: most cuts are mended sooner. */
const NOTICE_AFTER = 1;

type Attempt = 'back' | 'refused' | 'unanswered';

export class ConnectionManger {
  static readonly instance = new ConnectionManger();
  /** A re-login is under way, with all its attempts. */
  istry = false;
  /** One attempt waits for its answer. */
  isConnectioningLogin = false;
  isConnectioningGame = false;
  private stopWatchLogin = false;
  private stopWatchGame = false;
  private loops = 0;
  /** Ends the attempt that waits, and the next one begins. */
  private loginLost = () => {};
  private shownScene = '';

  /** The scene being shown: "Login", "Hall" or "Game". */
  get curentSceneName() {
    return this.shownScene;
  }
  set curentSceneName(name: string) {
    console.debug(`我从=>${this.shownScene}跳转到==>${name}`);
    this.shownScene = name;
  }

  /** From now on a closed connection is left closed. */
  static stopAllWatch() {
    const { instance } = ConnectionManger;
    instance.stopWatchLogin = instance.stopWatchGame = true;
  }

  /** A new connection is watched, unless it belongs to an attempt that somebody may have stopped. */
  static startAllWatch() {
    const { instance } = ConnectionManger;
    if (instance.isConnectioningLogin || instance.isConnectioningGame) return;
    instance.stopWatchLogin = instance.stopWatchGame = false;
  }

  /** Leaves the table for the hall. */
  static loginOut() {
    GameUtil.loginOut();
  }

  /** A scene has come. If the line has ended on the way, nobody was told, or the words went with the scene before. */
  sceneEntered(name: string) {
    this.curentSceneName = name;
    if (name === ConstantVals.LOGINSCENENAME || WebSocketUtil.getWebSocketUil().checkOpen()) return;
    if (this.stopWatchLogin) netCutDownBackToLogin();
    else this.lineCut();
  }

  /** The connection has closed, and not by our doing. A table is lost with it; the hall stays. */
  lineCut() {
    const scene = this.curentSceneName;
    console.info(`网络连接断开了所在场景是:${scene}`);
    if (scene === ConstantVals.HALLSCENENAME) {
      LoginManger.isReconnectHall = true;
      this.loginnetCut();
    } else if (scene === ConstantVals.GAMESCENENAME) {
      if (!LoginManger.isReconnecting) tellPlayer(Language.lang('connect_net_error2'), leaveTable, errorNode());
      if (LoginManger.isConnectTimeOut) return;
      LoginManger.isReconnecting = true;
      this.loginnetCut();
    }
  }

  private loginnetCut() {
    if (this.stopWatchLogin || this.stopWatchGame) return;
    if (this.istry) {
      // a login that had gone out is lost with the line; one that still waits opens the next
      if (!WebSocketUtil.waits(ClientCmd.GAME_LOGIN_LGOIN_SERVER)) this.loginLost();
      return;
    }
    this.istry = true;
    bus.emit(ConstantVals.GAME_NET_CUTDOWN);
    void this.loginToLogin();
  }

  private async loginToLogin() {
    const loop = ++this.loops;
    let result: Attempt = 'unanswered';
    for (let attempt = 1; attempt <= MOST_ATTEMPTS && result === 'unanswered'; attempt++) {
      console.info(`重练登录 ${attempt}`);
      const cancelNotice = frame.after(NOTICE_AFTER, () => this.tellPlayer());
      WebSocketUtil.clearLoginReadCmd();
      this.isConnectioningLogin = true;
      result = await this.isLoginScuss();
      cancelNotice();
      if (loop !== this.loops) return;
      this.isConnectioningLogin = false;
      // the Login scene comes, or the player has been told why it will
      if (!this.istry || this.stopWatchLogin) return this.end();
    }
    this.end();
    if (result === 'unanswered') {
      console.info('网络重连失败');
      netCutDownBackToLogin();
    } else if (result === 'back') {
      bus.emit(ConstantVals.RECONNECT_HALL_SUCCESS);
      PopLayerManger.closeToast();
    }
  }

  private end() {
    this.istry = false;
    LoginManger.isReconnectHall = false;
    bus.emit(ConstantVals.CLOSELOGINNETCUTEVENT);
  }

  /** In the hall, taps would lead nowhere meanwhile; at a table, a box tells already what has happened. */
  private tellPlayer() {
    if (this.curentSceneName === ConstantVals.HALLSCENENAME) PopLayerManger.popView(ViewConstantVals.reconnect);
  }

  private isLoginScuss() {
    return new Promise<Attempt>((resolve) => {
      this.loginLost = () => resolve('unanswered');
      const answered = (answer: unknown) => resolve(answer ? 'back' : 'refused');
      void socketLogin(answered, () => resolve('unanswered'));
    });
  }
}

function leaveTable() {
  LoginManger.isReconnecting = false;
  ConnectionManger.loginOut();
}
