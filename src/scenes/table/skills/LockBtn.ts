// The button of the lock skill: the player's cannon follows one fish until the cool-down is over. A player who shoots a
// lot is reminded of it.

import { ConstantVals } from '#core/base/ConstantVals';
import { GameUtil } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import { delay, hide, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { HeldSkill } from './HeldSkill';

declare module '#engine/events' {
  interface Payloads {
    LOCK_SKILL_DOWN: [];
    LOCK_SKILL_EVENT: [];
  }
}

/** Seconds of shooting after which the button reminds the player of itself. */
const REMINDS_AFTER = 60;
/** Seconds for which it then glows. */
const GLOWS = 10;
/** Seconds without a shot after which the count begins again. */
const PAUSE = 5;

export class LockBtn extends HeldSkill {
  override skillId = GameUtil.FISH_LOCK;
  /** The glow that reminds the player. */
  readonly effectNode!: Node;
  /** Seconds for which the player has been shooting. */
  private shooting = 0;
  /** Seconds since his last shot. */
  private sinceShot = 0;

  override onLoad() {
    super.onLoad();
    this.regEvent(ConstantVals.SKILL_LOCK_START, this.begin);
    this.regEvent(ConstantVals.EMIT_FIRE, () => {
      this.sinceShot = 0;
    });
  }

  private begin() {
    this.effectNode.stop();
    this.effectNode.active = false;
    this.shooting = 0;
    bus.emit(ConstantVals.LOCK_SKILL_EVENT);
  }

  override update(dt: number) {
    this.sinceShot += dt;
    this.shooting = this.sinceShot > PAUSE ? 0 : this.shooting + dt;
    if (this.shooting <= REMINDS_AFTER) return;
    this.shooting = 0;
    this.effectNode.active = true;
    this.effectNode.run(sequence(delay(GLOWS), hide()));
  }

  protected override finishCD() {
    super.finishCD();
    bus.emit(ConstantVals.LOCK_SKILL_DOWN);
  }
}
