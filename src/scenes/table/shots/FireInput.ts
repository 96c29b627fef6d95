// Says when the player's own cannon is to fire, and where: at a tap, again and again under a finger that stays down, and by
// automatic fire. Whether it may is up to `BulletLayer`, which also does it.

import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import { DEGREE, type Point } from '#engine/geometry';
import { platform } from '#engine/platform';
import type { Touch } from '#engine/touch';
import type { BulletLayer } from './BulletLayer';

declare module '#engine/events' {
  interface Payloads {
    SHOW_CHANGE_BATTERY: [];
    GUIDE_TOUCH: [];
    STOP_FIRE: [];
  }
}

/** The step of the tour that waits for a shot. */
const FIRST_SHOT = 4;
/** Cannons up to this multiple are unlocked with diamonds. */
const LAST_UNLOCKED = 3000;
/** Seconds until a shot that nobody wants. */
const NEVER = Number.POSITIVE_INFINITY;

export class FireInput {
  isAutoFire = false;
  /** The player's own multiple is not unlocked yet. */
  private isCannonLocked = false;
  /** Direction of the player's own barrel; 0 is up. */
  private ownAim = 0;
  /** The finger that keeps the cannon firing. */
  private touchEvent?: Touch;
  /** Where the next automatic shot goes. */
  private autoTouchEvent?: Touch;
  /** When the last tap has fired, in milliseconds. */
  private _lastMilliseconds = 0;
  /** Seconds until the next shot of the held finger. */
  private touchWait = NEVER;
  /** Seconds until the next automatic shot. */
  private autoWait = NEVER;

  constructor(private readonly layer: BulletLayer) {}

  /** Hears all fingers on the sea, and the button of automatic fire, until the layer ends. */
  listen() {
    const { layer } = this;
    const sea = layer.bulletLayerUtil;
    sea.on('touchstart', (touch) => this.touchStart(touch), layer);
    sea.on('touchmove', (touch) => this.touchMove(touch), layer);
    sea.on('touchend', (touch) => this.touchEnd(touch), layer);
    sea.on('touchcancel', () => this.release(), layer);
    bus.on(ConstantVals.STOP_FIRE, () => this.release(), layer);
    bus.on(ConstantVals.AUTO_FIRE_OPEN, () => this.autoFireOpen(), layer);
    bus.on(ConstantVals.BATTERY_LOCKED, (isLocked) => (this.isCannonLocked = isLocked), layer);
    const turned = `${ConstantVals.UPDATE_BATTERY_DEG}${GameUtil.instance.myChairId}` as const;
    bus.on(turned, (degrees) => (this.ownAim = degrees), layer);
  }

  /** The finger that is firing. Meanwhile other fingers can't press anything. */
  get heldTouch() {
    return this.touchEvent?.isDown ? this.touchEvent : undefined;
  }

  private get ownGatling() {
    return this.layer.seatLayer.cannonOf(GameUtil.instance.myChairId)?.gatling;
  }

  // ── touches ──

  touchStart(touch: Touch) {
    const { layer } = this;
    this.ownGatling?.touched(true);
    if (PlayerData.checkGuideById(FIRST_SHOT)) bus.emit(ConstantVals.GUIDE_TOUCH);
    bus.emit(ConstantVals.CLOSE_PLAYERINFO_NODE);
    if (this.isCannonLocked && !layer.isFreeBullet) {
      const { nowCannoon } = GameUtil.instance.myChairInfo!;
      if (nowCannoon <= LAST_UNLOCKED && !turns.isCovered) bus.emit(ConstantVals.SHOW_CHANGE_BATTERY);
    } else if (layer.drill?.checkBulletFish) {
      layer.requests.sendIceBullet(touch.point);
    } else if (layer.bombs.isArmed) {
      layer.bombs.drop(touch.point);
    } else if (!layer.isBusy()) {
      this.aim(touch);
    }
  }

  /** A drill is aimed by a new tap, not by a finger that was still firing when the drill came. */
  touchMove(touch: Touch) {
    if (!this.touchEvent && !this.layer.drill?.checkBulletFish) this.touchStart(touch);
  }

  /** Fires at once, and again and again while the finger stays down. */
  private aim(touch: Touch) {
    const { layer } = this;
    bus.emit(`${ConstantVals.HIDE_MINE_FUNCTIONBTNS}${GameUtil.instance.myChairId}`);
    bus.emit(ConstantVals.HIDE_BATTERY_PANEL);
    if (this.isAutoFire && !GameUtil.instance.isInLockTime) {
      this.autoTouchEvent = touch;
      return;
    }
    const now = platform.ticks();
    if (now - this._lastMilliseconds > layer.touchFireInterval * 1000) {
      this._lastMilliseconds = now;
      layer.touchAndFire(touch.point);
      bus.emit(ConstantVals.ADD_TOUCH_CIRCLE, touch);
    }
    this.touchEvent = touch;
    this.touchWait = layer.touchFireInterval;
  }

  /** The finger has left the screen. While a skill is firing, the fish under the finger becomes its target. */
  touchEnd(touch: Touch) {
    this.release();
    if (this.layer.isSkillFiring()) this.layer.fishAt(touch.point)?.node.emit('touchend', touch);
  }

  /** Stops the fire of the finger. */
  release() {
    this.ownGatling?.touched(false);
    this.touchEvent = undefined;
    this.touchWait = NEVER;
  }

  // ── automatic fire ──

  /** Switches automatic fire on or off. */
  private autoFireOpen() {
    this.isAutoFire = !this.isAutoFire;
    this.autoWait = this.isAutoFire ? 0 : NEVER;
    if (this.isAutoFire) this.release();
    else this.autoTouchEvent = undefined;
    GameUtil.instance.isInAutoFire = this.isAutoFire;
  }

  stopAutoFire() {
    if (this.isAutoFire) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
  }

  stop() {
    this.release();
    this.stopAutoFire();
  }

  /** The place that the player has touched last, if the cannon can aim there; otherwise straight on. */
  takeAutoAim(): Point {
    const { layer } = this;
    const touched = this.autoTouchEvent?.point;
    this.autoTouchEvent = undefined;
    if (touched && layer.isAhead(touched)) return touched;
    const origin = layer.origin();
    const angle = (90 + this.ownAim) * DEGREE;
    return { x: origin.x + Math.cos(angle) * 100, y: origin.y + Math.sin(angle) * 100 };
  }

  // ── asked once a frame ──

  /** Where the held finger is, if its next shot is due. */
  fingerShot(dt: number) {
    this.touchWait -= dt;
    if (this.touchWait > 0) return;
    this.touchWait = rest(this.touchWait, this.layer.touchFireInterval);
    return this.touchEvent?.point;
  }

  /** Whether the next shot of automatic fire is due. */
  isAutoDue(dt: number) {
    this.autoWait -= dt;
    if (this.autoWait > 0) return false;
    this.autoWait = rest(this.autoWait, this.layer.fireInterval);
    return true;
  }
}

/** Seconds until the next shot. Shots that a slow frame has missed are not made up for. */
const rest = (wait: number, interval: number) => interval + (wait % interval);
