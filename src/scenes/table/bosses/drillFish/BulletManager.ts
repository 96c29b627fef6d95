// Brings a drill from its fish to the winner's seat, and keeps the player's own cannon from firing while he has one. If
// a drill is never fired, or its end is never announced, the cannon comes back anyway.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AudioManager } from '#core/sound/AudioManager';
import { sineIn, sineOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { distance, type Point } from '#engine/geometry';
import { delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Prefab } from '#engine/prefab';
import { resources } from '#engine/resources';
import type { EffectLayer } from '../../effects/EffectLayer';
import { zIndex2Level3 } from '../../effects/heights';
import { isOwn } from '../../sea/caught';
import { FishUtil } from '../../sea/FishUtil';
import { BulletLayer } from '../../shots/BulletLayer';
import type { FireAnswer } from '../../shots/FireRequests';
import type { DrillCannon } from './DrillCannon';
import { EMERGES } from './DrillCarrier';

const FOLDER = 'game/table/bulletFish_table/';

/** Units a second, on the drill's way to the seat. */
const SPEED = 600;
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

  /** Gives the seat its drill cannon, and lets the drill fly there. */
  private async bring(drill: Drill) {
    const { chairId } = drill;
    if (isOwn(chairId)) {
      bus.emit(ConstantVals.STOP_FIRE);
      this.checkFire = true;
    }
    this.wait(chairId, AIMS_AT_MOST);
    bus.emit(`${ConstantVals.REMOVE_GUIDE_LINE}${chairId}`);
    bus.emit(ConstantVals.SHOW_FISH_LOCK_CIRCLE);
    const cannonPrefab = await this.alive(resources.load<Prefab<DrillCannon>>(`${FOLDER}battery`));
    if (!this.waits.has(chairId)) return;
    if (!cannonPrefab) return this.giveUp(chairId);
    AudioManager.instance.playEffect(AudioManager.BULLET_FISH_EQUIP);
    bus.emit(ConstantVals.PREFAB_BULLETFISH_BATTERY, { ...drill, cannonPrefab });
    await this.fly(drill);
    if (!this.waits.has(chairId)) return;
    if (isOwn(chairId)) this.checkBulletFish = true;
    bus.emit(ConstantVals.PREPARE_BULLET_FIRE, drill);
  }

  /** Resolves when the drill has reached its seat. */
  private async fly({ chairId, pos }: Drill) {
    const seat = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    const seconds = distance(pos, seat) / SPEED;
    const bullet = await this.hub.create(`${FOLDER}bullet`);
    bullet?.run(
      sequence(
        delay(EMERGES),
        parallel(
          moveTo(seconds, seat.x, seat.y, sineIn),
          sequence(scaleTo(seconds / 2, 2, 2, sineOut), scaleTo(seconds / 2, 1)),
        ),
        leave(),
      ),
    );
    if (bullet) this.hub.effectNode2.put(bullet.at(pos.x, pos.y, { z: zIndex2Level3 }));
    await this.hub.pause(EMERGES + seconds);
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
    if (isOwn(chairId)) this.checkFire = this.checkBulletFish = false;
  }

  private forget(chairId: number) {
    this.waits.get(chairId)?.();
    this.waits.delete(chairId);
  }
}
