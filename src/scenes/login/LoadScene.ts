// The scene between two others: it loads what the next one needs, and shows a tip meanwhile. If that fails, it leads to another
// scene, so that the player is never stuck here.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { poolManager } from '#core/base/poolManager';
import { scene_tips } from '#core/fish/sceneTips';
import { sceneEntered } from '#core/line/lineCut';
import { tell as tellServer } from '#core/net/requests';
import { room } from '#core/player/room';
import { tellWay } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import { loadScene, Passage } from '#core/session/changeScene';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import { alive } from '#engine/owner';
import { platform } from '#engine/platform';
import { resources } from '#engine/resources';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { type ProgressBar, wordsOf } from '#ui';
import { tableFiles, tablePools } from './tableNeeds';

declare module '#engine/events' {
  interface Payloads {
    HALL_TO_GAME: [];
  }
}

const { GAMESCENENAME, HALLSCENENAME, LOGINSCENENAME } = ConstantVals;

/** So often a scene is asked for before another one is opened. */
const MOST_TRIES = 11;
/** How fast the bar grows, in its own lengths a second. */
const BAR_SPEED = 2.5;

/** The scene that is opened if another one can't be loaded. */
const FALLBACK: Record<string, string> = { [GAMESCENENAME]: HALLSCENENAME, [HALLSCENENAME]: LOGINSCENENAME };

export class LoadScene extends Passage {
  readonly mProgressBar!: ProgressBar;
  /** The fish that swims at the end of the bar. */
  readonly runner!: Node;
  readonly loadingNode!: Node;
  readonly tipsLabel!: Label;
  readonly logoNode!: Node;
  override sceneName: string = HALLSCENENAME;
  /** Until another scene is asked for. */
  private readonly change = stage.change;
  /** The part that is loaded, from 0 to 1. The bar follows it, and never starts empty. */
  private loaded = 0.08;

  /** Hides the bar: on the way to the hall, nothing has to be loaded. */
  hideLoadingNode() {
    this.loadingNode.active = false;
    this.logoNode.at(0, 0, { scale: 1.15 });
  }

  override start() {
    if (!this.change.isValid) return;
    // phones have little memory, so what belongs to the former scene is released first
    if (platform.host) {
      poolManager.reset();
      stage.releaseUnseen();
    }
    const tips = scene_tips[room.gameTypeId];
    if (tips?.length) this.tipsLabel.text = wordsOf(tips[platform.now() % tips.length]!);
    this.callBack?.();
    void this.go2Scene(this.sceneName);
  }

  override update(dt: number) {
    const { mProgressBar, runner } = this;
    mProgressBar.progress = Math.min(this.loaded, mProgressBar.progress + dt * BAR_SPEED);
    runner.setPosition(mProgressBar.x + (mProgressBar.progress - 0.5) * mProgressBar.width, mProgressBar.y);
  }

  private async go2Scene(target: string) {
    const toTable = target === GAMESCENENAME;
    if (toTable) bus.emit(ConstantVals.HALL_TO_GAME); // Spare: nobody listens
    const isReady = await alive(this.prepare(target), this.change);
    if (isReady && toTable && !room.checkEightArena()) AudioManager.instance.playEffect(AudioManager.BATTERY_CHANGE);
    const hasEntered = isReady && (await enter(target));
    if (!hasEntered) await this.fallBack(target);
  }

  private async prepare(target: string) {
    if (!(await this.reTryLoadScene(target))) return false;
    return target === GAMESCENENAME ? this.prepareTable() : true;
  }

  private async reTryLoadScene(name: string) {
    for (let tries = 0; tries < MOST_TRIES && resources.has(`scenes/${name}`); tries++) {
      if (await resources.load(`scenes/${name}`)) return true;
    }
    return false;
  }

  /**
   * Loads everything that a table shows, one part after the other. Parts without a prefab are left out. False if anything else is
   * missing: fish that nobody sees would take the player's shots.
   */
  private async prepareTable() {
    const roomType = room.gameTypeId;
    this.loaded = 0.2;
    const files = tableFiles(roomType).filter((path) => resources.has(path));
    const areLoaded = await resources.loadAll(files, (done, total) => {
      this.loaded = 0.2 + (0.4 * done) / total;
    });
    if (!areLoaded) return false;
    const pools = tablePools(roomType).filter(([path]) => resources.has(path));
    for (const [i, [path, count]] of pools.entries()) {
      if (!(await poolManager.createPool(path, count))) return false;
      this.loaded = 0.6 + (0.4 * (i + 1)) / pools.length;
    }
    return true;
  }

  private async fallBack(target: string): Promise<void> {
    const next = FALLBACK[target];
    console.warn(`The scene ${target} cannot be loaded; next is ${next ?? 'none'}`);
    if (target === GAMESCENENAME) tellServer(ClientCmd.GAME_LEAVE_ROOM); // gives the player's seat back
    if (next && !(await enter(next))) return this.fallBack(next);
    // a browser may remember that a script has failed: only another page asks for it again
    tellWay(Language.lang('LoadingError'), ['loading_reload', platform.reload]);
  }
}

const enter = (name: string) =>
  loadScene(name, () => {
    sceneEntered(name);
  });
