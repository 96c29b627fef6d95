// While a lock or crazy fire is on, the player's cannon follows one fish instead of his fingers: this component turns
// the cannon, marks the fish, and asks `BulletLayer` for shots.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import { distance } from '#engine/geometry';
import type { Node } from '#engine/node';
import { Fish } from '../sea/Fish';
import { FishUtil } from '../sea/FishUtil';
import { selectOneFish } from '../sea/findFish';
import type { BulletLayer } from '../shots/BulletLayer';

declare module '#engine/events' {
  interface Payloads {
    SHOW_FISH_LOCK_CIRCLE: [fishId?: string | null];
    [seat: `UPDATE_GUIDE_LINE${number}`]: [angle: number, length: number];
    LOCK_BULLET_FIRE: [fish: Node, times: number];
    CRAZY_BULLET_FIRE: [fish: Node, times: number];
  }
}

export abstract class SkillLoop extends MyComponent {
  /**
   * Id of the target. It is kept after the end, so that the next run begins with the same fish if that is still there.
   */
  lockFishId: string | null = null;
  /** The fish that the player has touched. It is shot at even if he has switched automatic fire of skills off. */
  private _clickFishId: string | null = null;
  /** Seconds since the last shot. */
  private time = 0;

  constructor(protected readonly shots: BulletLayer) {
    super();
    this.enabled = false;
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, this.end);
  }

  /** Seconds between two shots. */
  protected abstract get frame(): number;
  /** How many times the cannon's multiple each shot costs. */
  protected abstract get gold(): number;
  /** The event that asks for a shot. */
  protected abstract readonly shoots: 'LOCK_BULLET_FIRE' | 'CRAZY_BULLET_FIRE';

  // ── begin and end ──

  play() {
    this.enabled = true;
  }

  end() {
    this.enabled = false;
    this.hideLine();
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
  }

  clickFish(id: string) {
    this.lockFishId = this._clickFishId = id;
  }

  protected hideLine() {
    bus.emit(`${ConstantVals.REMOVE_GUIDE_LINE}${GameUtil.instance.myChairId}`);
  }

  // ── one frame ──

  override update(dt: number) {
    if (GameUtil.instance.isNormalTime) return this.hideLine(); // a warhead has the cannon
    if (this.isHeld()) return;
    this.time += dt;
    if (this.time <= this.frame) return;
    this.time = 0;
    const fish = this.getFish();
    if (!fish) return this.hideLine();
    this.aim(fish);
    const isWanted = this._clickFishId === this.lockFishId || GameUtil.instance.getSkillAutoFire() === 'on';
    if (isWanted) bus.emit(this.shoots, fish, this.gold);
  }

  /** The nuclear bomb or a drill is using the cannon. */
  protected isHeld() {
    const { bombs, drill } = this.shots;
    return bombs.checkBomb || !!drill?.checkFire;
  }

  /** Draws the line to the fish, unless there is one already, and returns where it points. */
  private addLine(fish: Node) {
    const origin = this.shots.origin();
    const angle = FishUtil.getFireDegree(fish, origin);
    const length = distance(origin, fish);
    bus.emit(ConstantVals.ADD_LOCK_GUIDE_LINE, origin, angle, length, GameUtil.instance.myChairId);
    return { angle, length };
  }

  private aim(fish: Node) {
    const { myChairId } = GameUtil.instance;
    const { angle, length } = this.addLine(fish);
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE, this.lockFishId);
    bus.emit(`${ConstantVals.UPDATE_GUIDE_LINE}${myChairId}`, angle, length);
    bus.emit(`${ConstantVals.UPDATE_BATTERY_DEG}${myChairId}`, angle - 90);
  }

  // ── the target ──

  /** Draws the line to the last target, if that is still there. */
  protected showLine() {
    const fish = this.find();
    if (fish) this.addLine(fish);
  }

  /** The same fish while it is on the screen, then the next one. */
  private getFish() {
    const { fishLayer } = this.shots;
    const now = this.find();
    if (now?.get(Fish)?.canBeHit()) return now;
    this._clickFishId = null;
    this.lockFishId = selectOneFish(fishLayer.fishArray);
    return this.find();
  }

  private find() {
    if (!this.lockFishId) return null;
    const [mainId = 0, subId = 0] = this.lockFishId.split('_').map(Number);
    return this.shots.fishLayer.getFishByMainID(mainId, subId);
  }
}
