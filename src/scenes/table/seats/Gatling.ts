// The free gun at a seat: for a while it replaces the barrel, fires faster and costs nothing. Its time is measured by
// the server's clock, so that a page that hangs does not let it fire too long.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { fireStops } from '#core/popups/fireStops';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { TextStyle } from '#engine/text/style';
import { isOwn } from '../sea/caught';
import { BulletLayer } from '../shots/BulletLayer';
import type { SeatCannon } from './SeatCannon';

declare module '#engine/events' {
  interface Payloads {
    CHANGE_LOCK_SKILL_FIRE_INTERVAL: [isFast: boolean];
    NOTICE_GATLING_START: [];
    NOTICE_GATLING_END: [];
    /** The seat's cannon becomes a free gun, or its own again. */
    [seat: `FREE_GUN${number}`]: [isHere: boolean];
  }
}

/** One run of the free gun, as the server announces it. */
export type GatlingRun = NonNullable<Answer<ClientCmd.KILL_FREEBULLET_FISH>['freeBullet']>;

/** With so many tenths of a second left, the count-down changes its look. */
const LAST_TENTHS = 100;
/** Tenths of a second for which the gun stays after its last shot. */
const PACKING = 10;

export class Gatling extends MyComponent {
  /** Glow around the cannon. */
  readonly gatling_unlimitedFire!: Node;
  readonly gatling_countDown!: Node;
  readonly countDownLabel!: Label;
  /** Styles of the count-down: the usual one, and the one for the last ten seconds. */
  readonly gatlingFonts!: readonly [TextStyle, TextStyle];
  /** Casings that fall beside the player's own cannon. */
  readonly bulletShell!: Node;
  isInGatling = false;
  /** No finger fires: no new casings fall, and those in the air still land. */
  isStopFire = true;
  /** Server time at which the last known run begins. */
  private lastBegin = 0;
  private run?: GatlingRun;
  /** Tenths of a second until the gun stops firing. */
  private left = 0;
  /** The server time of that moment. */
  private end = 0;
  private cannon!: SeatCannon;

  private get isOwn() {
    return isOwn(this.cannon.chairId);
  }

  /** Called once, when the cannon has been placed at its seat. */
  init(cannon: SeatCannon) {
    this.cannon = cannon;
    cannon.risingNode.put(this.gatling_unlimitedFire.place({ z: -1 }));
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, () => this.isInGatling && this.measureTimeLeft());
  }

  override onDestroy() {
    if (this.isInGatling) this.disarm();
    super.onDestroy();
  }

  /** Whether this run is known already: the server may announce a run twice. */
  knows({ beginTime }: GatlingRun) {
    return beginTime <= this.lastBegin;
  }

  /** Begins a run, or queues it while the barrel is being changed. */
  switchToGatling(run: GatlingRun) {
    const { cannon } = this;
    this.lastBegin = Math.max(this.lastBegin, run.beginTime);
    if (!cannon.switches.begins(run)) return;
    this.run = run;
    this.isInGatling = true;
    if (this.isOwn) this.arm();
    cannon.figure.skin = 'gatling';
    this.showGunParts(true);
    this.countDownLabel.style = this.gatlingFonts[0];
    this.measureTimeLeft();
    this.schedule(this.tick, 0.1);
  }

  private showGunParts(isHere: boolean) {
    const { cannon, gatling_unlimitedFire, gatling_countDown, bulletShell } = this;
    gatling_unlimitedFire.active = isHere;
    gatling_countDown.active = isHere && this.isOwn;
    cannon.multipleNode.active = !isHere;
    bus.emit(`FREE_GUN${cannon.chairId}`, isHere);
    if (!isHere) bulletShell.active = false;
  }

  // ── the own cannon ──

  private arm() {
    BulletLayer.instance.isFreeBullet = true;
    this.hurry(true);
    bus.emit(ConstantVals.NOTICE_GATLING_START);
    if (BulletLayer.instance._checkTouchFire()) this.touched(true); // the finger was down before the gun came
  }

  private disarm() {
    if (!this.isOwn) return;
    fireStops.release(this);
    BulletLayer.instance.isFreeBullet = false;
    this.hurry(false);
    bus.emit(ConstantVals.NOTICE_GATLING_END); // Spare: nobody listens
  }

  private hurry(isFast: boolean) {
    BulletLayer.instance.hurry(isFast);
    bus.emit(ConstantVals.CHANGE_LOCK_SKILL_FIRE_INTERVAL, isFast); // Spare: nobody listens
  }

  /** A finger begins to fire, or has left the screen. */
  touched(isDown: boolean) {
    if (!this.isInGatling || isDown !== this.isStopFire) return;
    this.isStopFire = !isDown;
    if (isDown) this.bulletShell.active = true;
    else AudioManager.instance.playGatlingFire(AudioManager.FREE_GUN_SHOT_OVER);
  }

  /** Called when the casings in the air have landed. */
  shellsDown() {
    if (this.isStopFire) this.bulletShell.active = false;
  }

  // ── the count-down ──

  private measureTimeLeft() {
    const { beginTime, durationSecs } = this.run!;
    const now = PlayerData.getServerTime();
    // exact to the tenth: shots after the end would count for the next gun
    this.left = Math.round(Math.min(durationSecs * 1000, beginTime + durationSecs * 1000 - now) / 100);
    this.end = now + this.left * 100;
    this.show(this.left);
  }

  private show(tenths: number) {
    this.countDownLabel.text = secondsStr(tenths);
  }

  private readonly tick = () => {
    const before = this.left;
    const left = Math.round((this.end - PlayerData.getServerTime()) / 100);
    this.left = left;
    if (before > 0) this.show(Math.max(0, left));
    if (before > LAST_TENTHS && left <= LAST_TENTHS) this.countDownLabel.style = this.gatlingFonts[1];
    if (before > 0 && left <= 0 && this.isOwn) {
      fireStops.hold(this);
      this.hurry(false);
    }
    if (left <= -PACKING) this.resumeToNormalBarrel();
  };

  /** The run is over: first the old skin comes back, then any queued change. */
  private resumeToNormalBarrel() {
    const { cannon, run } = this;
    this.unschedule(this.tick);
    this.isInGatling = false;
    this.isStopFire = true;
    this.disarm();
    this.showGunParts(false);
    cannon.switches.gatlingLeaves();
    bus.emit(`${ConstantVals.FREE_BULLET_FINISHED}${run!.chairId}`);
  }
}

/** Tenths of a second as seconds: 57 is "5.7". */
const secondsStr = (tenths: number) => (tenths / 10).toFixed(1);
