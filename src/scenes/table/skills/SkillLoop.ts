// While a skill aims, the own cannon follows one fish instead of the fingers: it turns to it, marks it, and asks the firing
// layer for shots. Lives on the node of the firing layer.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { GameUtil } from '../../../core/player/GameUtil';
import { bus } from '../../../engine/events';
import { distance } from '../../../engine/geometry';
import type { Node } from '../../../engine/node';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';
import { FishUtil } from '../sea/FishUtil';
import type { BulletLayer } from '../shots/BulletLayer';

declare module '../../../engine/events' {
  interface Payloads {
    SHOW_FISH_LOCK_CIRCLE: [fishId?: string | null];
    [seat: `UPDATE_GUIDE_LINE${number}`]: [angle: number, length: number];
    LOCK_BULLET_FIRE: [fish: Node, times: number];
    CRAZY_BULLET_FIRE: [fish: Node, times: number];
  }
}

export abstract class SkillLoop extends MyComponent {
  /** Stays for the next run: that begins with the same fish, if it is still there. */
  lockFishId: string | null = null;
  /** The one that the player has touched: it is shot at even when skills do not fire by themselves. */
  private _clickFishId: string | null = null;
  /** Seconds since the last look. */
  private time = 0;
  private wasHeld = false;

  constructor(protected readonly shots: BulletLayer) {
    super();
    this.enabled = false;
  }

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, this.end);
  }

  /** Seconds between shots, how many each is worth, and the event that asks for one. */
  protected abstract get frame(): number;
  protected abstract get gold(): number;
  protected abstract readonly shoots: 'LOCK_BULLET_FIRE' | 'CRAZY_BULLET_FIRE';

  // ── begin and end ──

  play() {
    this.enabled = true;
    this.time = this.frame;
  }

  end() {
    this.enabled = false;
    this.hideLine();
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
  }

  clickFish(id: string) {
    this.lockFishId = this._clickFishId = id;
  }

  private hideLine() {
    bus.emit(`${ConstantVals.REMOVE_GUIDE_LINE}${GameUtil.instance.myChairId}`);
  }

  // ── one frame ──

  override update(dt: number) {
    const isHeld = this.isHeld();
    if (isHeld && !this.wasHeld) this.hideLine();
    this.wasHeld = isHeld;
    if (isHeld) return;
    this.time += dt;
    if (this.time <= this.frame) return;
    this.time = 0;
    const fish = this.getFish();
    if (!fish) return this.hideLine();
    this.aim(fish);
    const isWanted = this._clickFishId === this.lockFishId || GameUtil.instance.getSkillAutoFire() === 'on';
    if (isWanted) bus.emit(this.shoots, fish, this.gold);
  }

  /** A bomb or a drill has the cannon. */
  protected isHeld() {
    const { bombs, drill } = this.shots;
    return GameUtil.instance.isNormalTime || bombs.checkBomb || !!drill?.checkFire;
  }

  private aim(fish: Node) {
    const { myChairId } = GameUtil.instance;
    const origin = this.shots.origin();
    const angle = FishUtil.getFireDegree(fish, origin);
    const length = distance(origin, fish);
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE, this.lockFishId);
    bus.emit(ConstantVals.ADD_LOCK_GUIDE_LINE, origin, angle, length, myChairId); // one that is there stays
    bus.emit(`${ConstantVals.UPDATE_GUIDE_LINE}${myChairId}`, angle, length);
    bus.emit(`${ConstantVals.UPDATE_BATTERY_DEG}${myChairId}`, angle - 90);
  }

  // ── the target ──

  /** The same fish for as long as it is in the open sea, then the next one. */
  private getFish() {
    const { fishLayer } = this.shots;
    const now = this.find();
    if (now && isTarget(now)) return now;
    this._clickFishId = null;
    this.lockFishId = fishLayer.selectOneFish();
    return this.find();
  }

  private find() {
    if (!this.lockFishId) return null;
    const [mainId = 0, subId = 0] = this.lockFishId.split('_').map(Number);
    return this.shots.fishLayer.getFishByMainID(mainId, subId);
  }
}

function isTarget(node: Node) {
  const fish = node.get(Fish)!;
  return !fish.isDie && fish.checkAttack() && fish.isInOpenField() && !!node.get(FishTrack)?.isAct;
}
