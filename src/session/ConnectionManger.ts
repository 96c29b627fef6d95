// What is known about the connection: which scene is shown, whether a cut line is on its way back, and who may bring it.
import { ConstantVals } from '../base/ConstantVals';

export class ConnectionManger {
  static readonly instance = new ConnectionManger();
  /** A re-login is under way, with all its attempts. */
  istry = false;
  /** One attempt waits for its answer. */
  isConnectioningLogin = false;
  isConnectioningGame = false;
  private leftClosed = false;
  private shownScene = '';

  /** The scene being shown: "Login", "Hall" or "Game". */
  get curentSceneName() {
    return this.shownScene;
  }
  set curentSceneName(name: string) {
    console.debug(`我从=>${this.shownScene}跳转到==>${name}`);
    this.shownScene = name;
  }

  get isInGame() {
    return this.shownScene === ConstantVals.GAMESCENENAME;
  }

  /** A closed connection is left closed. */
  get isUnwatched() {
    return this.leftClosed;
  }

  /** From now on a closed connection is left closed. */
  static stopAllWatch() {
    ConnectionManger.instance.leftClosed = true;
  }

  /** A new connection is watched, unless it belongs to an attempt that somebody may have stopped. */
  static startAllWatch() {
    const { instance } = ConnectionManger;
    if (instance.isConnectioningLogin || instance.isConnectioningGame) return;
    instance.leftClosed = false;
  }
}
