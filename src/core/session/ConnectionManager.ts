// What is known about the connection: which scene is shown, whether a cut line is on its way back, and who may bring it.
import { ConstantVals } from '../base/ConstantVals';

export class ConnectionManager {
  static readonly instance = new ConnectionManager();
  /** A re-login is under way, with all its attempts. */
  isTrying = false;
  /** One attempt waits for its answer. */
  isConnectingLogin = false;
  isConnectingGame = false;
  private leftClosed = false;
  private shownScene = '';

  /** The scene being shown: "Login", "Hall" or "Game". */
  get currentSceneName() {
    return this.shownScene;
  }
  set currentSceneName(name: string) {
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
    ConnectionManager.instance.leftClosed = true;
  }

  /** A new connection is watched, unless it belongs to an attempt that somebody may have stopped. */
  static startAllWatch() {
    const { instance } = ConnectionManager;
    if (instance.isConnectingLogin || instance.isConnectingGame) return;
    instance.leftClosed = false;
  }
}
