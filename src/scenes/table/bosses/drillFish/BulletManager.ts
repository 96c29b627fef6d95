// Prepares the winner's seat for the drill that comes, and keeps the player's own cannon from firing while he has one. If
// a drill is never fired, or its end is never announced, the cannon comes back anyway.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { isOwn } from '#core/player/GameUtil';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import type { EffectLayer } from '../../effects/EffectLayer';
import { BulletLayer } from '../../shots/BulletLayer';
import type { FireAnswer } from '../../shots/FireRequests';
import { caughtWords, titleOverSea } from '../caughtTitle';
import type { DrillCannon } from './DrillCannon';
import { flightTo, READ } from './DrillCarrier';
import { species } from './species';

const FOLDER = 'game/table/bulletFish_table/';

/** Seconds after which the cannon comes back if the drill is not fired. Usually, it is fired much earlier. */
const AIMS_AT_MOST = 28;
/** Seconds after the drill's flight in which the cannon comes back. Usually, the explosion brings it back earlier. */
const EXPLODES_AT_MOST = 8;

interface Drill {
  readonly chairId: number;
  /** Where its fish was caught. */
  readonly pos: Readonly<Point>;
}

declare module '#engine/events' {
  interface Payloads {
    /** A drill fish was caught there, and its drill begins to fly to that chair. */
    BULLETFISH_FIRE: [drill: Drill];
    /** The drill has arrived, and can be fired. */
    PREPARE_BULLET_FIRE: [drill: Drill];
  }
}

export class BulletManager extends MyComponent {
  /** The player has a drill, and can't fire anything else. */
  checkFire = false;
  /** The drill waits for the player to aim. */
  checkBulletFish = false;
  private leaveScreen?: () => void;
  /** By chair: stops the timer that would give the cannon back. */
  private readonly waits = new Map<number, () => void>();

  constructor(private readonly hub: EffectLayer) {
    super();
  }

  override start() {
    if (BulletLayer.instance) BulletLayer.instance.drill = this;
    this.regEvent(ConstantVals.BULLETFISH_FIRE, (drill) => void this.bring(drill));
    this.regEvent(ConstantVals.FISH_BULLET_FIRE, this.fired);
    this.regEvent(ConstantVals.BOMB_BULLET_FIRE, this.drillOver);
    // the server has ended a drill that was never fired
    this.regCmd(ClientCmd.DRILL_BULLET_REMOVE, ({ chairId, bulletId }) => bulletId < 0 && this.giveUp(chairId));
    this.regCmd(ClientCmd.GAME_LEAVE_ROOM_OTHER, ({ chairid }) => this.forget(chairid));
  }

  /** Lets the drill fly to the seat, whose cannon makes room for it at once: it would lie on the fish as that comes. */
  private async bring(drill: Drill) {
    const { chairId } = drill;
    const caught = frame.time;
    if (isOwn(chairId)) {
      bus.emit(ConstantVals.STOP_FIRE);
      this.checkFire = true;
      this.leaveScreen ??= turns.takeScreen();
    }
    this.wait(chairId, AIMS_AT_MOST);
    bus.emit(`${ConstantVals.REMOVE_GUIDE_LINE}${chairId}`);
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
    const cannonPrefab = await this.alive(resources.load<Prefab<DrillCannon>>(`${FOLDER}battery`));
    if (!this.waits.has(chairId)) return;
    if (!cannonPrefab) return this.giveUp(chairId);
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_EQUIP);
    const late = frame.time - caught; // the cannon had to be fetched
    if (isOwn(chairId)) titleOverSea(this.hub, caughtWords(species.type, 'drill_won'), READ - late);
    await this.hub.pause(READ - late);
    if (!this.waits.has(chairId)) return;
    bus.emit(ConstantVals.PREFAB_BULLETFISH_BATTERY, { ...drill, cannonPrefab });
    await this.hub.pause(flightTo(chairId, drill.pos));
    if (!this.waits.has(chairId)) return;
    if (isOwn(chairId)) this.checkBulletFish = true;
    bus.emit(ConstantVals.PREPARE_BULLET_FIRE, drill);
  }

  private fired({ charid, flyMaxTime }: FireAnswer) {
    if (isOwn(charid)) this.checkBulletFish = false;
    this.wait(charid, flyMaxTime + EXPLODES_AT_MOST);
  }

  /** Gives the cannon back after so many seconds, unless that happens earlier. */
  private wait(chairId: number, seconds: number) {
    this.waits.get(chairId)?.();
    const alarm = frame.after(seconds, () => this.giveUp(chairId), this);
    this.waits.set(chairId, alarm);
  }

  private giveUp(chairId: number) {
    if (this.waits.has(chairId)) bus.emit(ConstantVals.BOMB_BULLET_FIRE, chairId);
  }

  /** The drill has exploded, or was taken away. */
  private drillOver(chairId: number) {
    this.forget(chairId);
    if (!isOwn(chairId)) return;
    this.checkFire = this.checkBulletFish = false;
    this.leaveScreen?.();
    this.leaveScreen = undefined;
  }

  private forget(chairId: number) {
    this.waits.get(chairId)?.();
    this.waits.delete(chairId);
  }
}
