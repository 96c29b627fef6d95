// The waiting room between two scenes: loads what the next one needs, with a tip for the way. It always ends in a scene.

import { ConstantVals } from '../../core/base/ConstantVals';
import { Language } from '../../core/base/Language';
import { poolManager } from '../../core/base/poolManager';
import { scene_tips } from '../../core/fish/sceneTips';
import { sceneEntered } from '../../core/line/lineCut';
import { tell as tellServer } from '../../core/net/requests';
import { room } from '../../core/player/room';
import { tellPlayer } from '../../core/popups/messageBox';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { loadScene, Passage } from '../../core/session/changeScene';
import { AudioManager } from '../../core/sound/AudioManager';
import { bus } from '../../engine/events';
import type { Node } from '../../engine/node';
import { platform } from '../../engine/platform';
import { resources } from '../../engine/resources';
import { stage } from '../../engine/stage';
import type { Label } from '../../engine/text/label';
import { type ProgressBar, wordsOf } from '../../ui';
import { tableFiles, tablePools } from './tableNeeds';

declare module '../../engine/events' {
  interface Payloads {
    HALL_TO_GAME: [];
  }
}

const { GAMESCENENAME, HALLSCENENAME, LOGINSCENENAME } = ConstantVals;

const MOST_TRIES = 11;
/** How fast the bar follows what has been loaded, in lengths of its own a second. */
const BAR_SPEED = 2.5;

/** Where to go when a scene cannot be had. */
const FALLBACK: Record<string, string> = { [GAMESCENENAME]: HALLSCENENAME, [HALLSCENENAME]: LOGINSCENENAME };

export class LoadScene extends Passage {
  readonly mProgressBar!: ProgressBar;
  /** Swims where the bar ends. */
  readonly runner!: Node;
  readonly loadingNode!: Node;
  readonly tipsLabel!: Label;
  readonly logoNode!: Node;
  override sceneName: string = HALLSCENENAME;
  private loaded = 0.08;

  /** On the way to the hall there is nothing to wait for. */
  hideLoadingNode() {
    this.loadingNode.active = false;
    this.logoNode.at(0, 0, { scale: 1.15 });
  }

  override start() {
    // a phone has little memory: the former scene gives back its own before the next one needs it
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
    if (toTable) bus.emit(ConstantVals.HALL_TO_GAME);
    const ready = (await this.reTryLoadScene(target)) && (!toTable || (await this.prepareTable()));
    if (!this.isValid) return;
    if (ready && toTable && !room.checkEightArena()) AudioManager.instance.playEffect(AudioManager.BATTERY_CHANGE);
    if (!ready || !(await enter(target))) await this.fallBack(target);
  }

  private async reTryLoadScene(name: string) {
    for (let tries = 0; tries < MOST_TRIES && resources.has(`scenes/${name}`); tries++) {
      if (await resources.load(`scenes/${name}`)) return true;
    }
    return false;
  }

  /** Everything that a table shows, in turn. What does not exist yet is not waited for. */
  private async prepareTable() {
    const roomType = room.gameTypeId;
    this.loaded = 0.2;
    await resources.loadAll(tableFiles(roomType), (done, total) => {
      this.loaded = 0.2 + (0.4 * done) / total;
    });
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
    if (target === GAMESCENENAME) tellServer(ClientCmd.GAME_LEAVE_ROOM); // the seat is free again
    if (next && (await enter(next))) return;
    if (next) return this.fallBack(next);
    tellPlayer(Language.lang('LoadingError'), ['loading_reload', platform.reload]);
  }
}

const enter = (name: string) =>
  loadScene(name, () => {
    sceneEntered(name);
  });
