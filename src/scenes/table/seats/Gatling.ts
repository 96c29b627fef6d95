// The free gun at a seat: for a while it takes the place of the barrel, and the own one fires faster and costs nothing. How
// long it stays is reckoned from the server's clock, so that nothing that holds up the page makes it fire too long.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { TableConfig } from '../../../core/fish/TableConfig';
import { GameUtil } from '../../../core/player/GameUtil';
import { items } from '../../../core/player/items';
import { PlayerData } from '../../../core/player/PlayerData';
import { fireStops } from '../../../core/popups/fireStops';
import { turns } from '../../../core/popups/turns';
import type { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { AudioManager } from '../../../core/sound/AudioManager';
import { bus } from '../../../engine/events';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';
import type { TextStyle } from '../../../engine/text/style';
import { isOwn } from '../sea/caught';
import { BulletLayer } from '../shots/BulletLayer';
import type { SeatCannon } from './SeatCannon';

declare module '../../../engine/events' {
  interface Payloads {
    CHANGE_LOCK_SKILL_FIRE_INTERVAL: [isFast: boolean];
    NOTICE_GATLING_START: [];
    NOTICE_GATLING_END: [];
  }
}

/** What the server says of it. */
export type GatlingRun = NonNullable<Answer<ClientCmd.KILL_FREEBULLET_FISH>['freeBullet']>;

/** Tenths of a second: the last ones are counted in another look, and the gun stays a little longer than it fires. */
const HURRY = 100;
const PACKING = 10;

export class Gatling extends MyComponent {
  /** Surrounds the cannon. */
  readonly gatling_unlimitedFire!: Node;
  readonly gatling_countDown!: Node;
  readonly countDownLabel!: Label;
  /** Of the count-down: as a rule, and for its last ten seconds. */
  readonly gatlingFonts!: readonly [TextStyle, TextStyle];
  /** Casings that fall beside the own cannon. */
  readonly bulletShell!: Node;
  isInGatling = false;
  /** No finger fires: no casing falls any more, once those have landed that are in the air. */
  isStopFire = true;
  /** When the last run begins that is known here, in the server's time. */
  private lastBegin = 0;
  private run?: GatlingRun;
  private leaveScreen?: () => void;
  /** Tenths of a second until it stops firing, and the server's time at which that is. */
  private left = 0;
  private end = 0;
  private cannon!: SeatCannon;

  private get isOwn() {
    return isOwn(this.cannon.chairId);
  }

  /** Called once, when the cannon has taken its seat. */
  init(cannon: SeatCannon) {
    this.cannon = cannon;
    cannon.risingNode.put(this.gatling_unlimitedFire.place({ z: -1 }));
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, () => this.isInGatling && this.reckon());
  }

  override onDestroy() {
    if (this.isInGatling) this.disarm();
    super.onDestroy();
  }

  /** Some runs are told twice. */
  knows({ beginTime }: GatlingRun) {
    return beginTime <= this.lastBegin;
  }

  /** Begins a run, or has it wait for whatever else is changing the barrel. */
  switchToGatling(run: GatlingRun) {
    const { cannon } = this;
    this.lastBegin = Math.max(this.lastBegin, run.beginTime);
    if (!cannon.switches.begins(run)) return;
    this.run = run;
    this.isInGatling = true;
    if (this.isOwn) this.arm();
    cannon.figure.skin = 'gatling';
    this.dress(true);
    this.countDownLabel.style = this.gatlingFonts[0];
    this.reckon();
    this.schedule(this.tick, 0.1);
  }

  private dress(isHere: boolean) {
    const { cannon, gatling_unlimitedFire, gatling_countDown, bulletShell } = this;
    gatling_unlimitedFire.active = isHere;
    gatling_countDown.active = isHere && this.isOwn;
    cannon.multipleNode.active = !isHere;
    if (!isHere) bulletShell.active = false;
  }

  // ── the own cannon ──

  private arm() {
    BulletLayer.instance.isFreeBullet = true;
    this.leaveScreen = turns.takeShot();
    this.hurry(true);
    bus.emit(ConstantVals.NOTICE_GATLING_START);
    if (BulletLayer.instance._checkTouchFire()) this.touched(true); // a finger has waited for the gun
  }

  private disarm() {
    if (!this.isOwn) return;
    fireStops.release(this);
    BulletLayer.instance.isFreeBullet = false;
    this.leaveScreen?.();
    this.hurry(false);
    bus.emit(ConstantVals.NOTICE_GATLING_END);
  }

  private hurry(isFast: boolean) {
    BulletLayer.instance.hurry(isFast);
    bus.emit(ConstantVals.CHANGE_LOCK_SKILL_FIRE_INTERVAL, isFast);
  }

  /** A finger begins to fire, or has left. */
  touched(isDown: boolean) {
    if (!this.isInGatling || isDown !== this.isStopFire) return;
    this.isStopFire = !isDown;
    if (isDown) this.bulletShell.active = true;
    else AudioManager.instance.playGatlingFire(AudioManager.FREE_GUN_SHOT_OVER);
  }

  /** The casings in the air have landed. */
  shellsDown() {
    if (this.isStopFire) this.bulletShell.active = false;
  }

  // ── the count-down ──

  private reckon() {
    const { beginTime, durationSecs } = this.run!;
    const now = PlayerData.getServerTime();
    // to the tenth: what it fires after its time counts for the next gun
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
    if (before > HURRY && left <= HURRY) this.countDownLabel.style = this.gatlingFonts[1];
    if (before > 0 && left <= 0 && this.isOwn) {
      fireStops.hold(this);
      this.hurry(false);
    }
    if (left <= -PACKING) this.resumeToNormalBarrel();
  };

  /** The run is over: first the old skin comes back, then whatever has waited meanwhile. */
  private resumeToNormalBarrel() {
    const { cannon, run } = this;
    this.unschedule(this.tick);
    this.isInGatling = false;
    this.isStopFire = true;
    this.disarm();
    this.dress(false);
    if (this.isOwn) this.regEventOnce(ConstantVals.TREASURE_UPDATE_NOTIFY, this.showRest);
    cannon.switches.gatlingLeaves();
    bus.emit(`${ConstantVals.FREE_BULLET_FINISHED}${run!.chairId}`);
  }

  /** Soon after its time, the server pays for what it has not fired: that is in no catch, so the balance says it. */
  private showRest({ isSelf, score = 0 }: Answer<ClientCmd.TREASURE_UPDATE_NOTIFY>) {
    const rest = score - items.getGold();
    const place = TableConfig.PLAYERS_GOLD_POS[GameUtil.instance.myRelativeChairId]!;
    if (isSelf === 1 && rest > 0) bus.emit(ConstantVals.SHOW_GOLD_NUMS, place, rest, true, true);
  }
}

/** Tenths of a second as seconds: 57 is "5.7". */
const secondsStr = (tenths: number) => (tenths / 10).toFixed(1);
