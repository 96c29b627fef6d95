// The turtle that brings the free gun. When it dies, the gun flies to its catcher.

import { ConstantVals } from '#core/base/ConstantVals';
import { fireStops } from '#core/popups/fireStops';
import type { FishStateItem } from '#core/proto/schema';
import { easeIn, quadOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { glow, moving, rays, spin } from '#ui';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';
import { BulletLayer } from '../../shots/BulletLayer';

/** The gun on its back fires wildly, and spins the turtle round like a firework. */
const FIRING_WILDLY: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.15, 26, quadOut],
      [1.5, -1500, easeIn(1.7)],
    ],
    scale: [
      [0, 1],
      [0.15, 1.35, quadOut],
      [1.15, 1.2],
      [1.5, 0.15, sineIn],
    ],
  },
  behind: () => [moving(rays(260, 10, '#ffffff #ffe27a #ff8a2a', 0.9), spin(0.5)), glow(170, '255,190,80', 1)],
  bursts: [
    [0.3, 100, 'gold'],
    [0.6, 120, 'fire'],
    [0.9, 140, 'gold'],
    [1.3, 170, 'fire'],
  ],
};

export class GatlingTortoise extends Fish {
  /** The chair of the player who gets the gun. */
  private winner?: number;

  override die(state?: FishStateItem, chairId?: number) {
    perform(this, FIRING_WILDLY);
    if (state?.fishScore) return; // the winner's seat has another weapon, so the server pays gold
    this.winner = chairId;
    // a player who already has a free gun goes on firing; all others wait for the new one
    if (chairId === undefined || !isOwn(chairId) || BulletLayer.instance?.isFreeBullet) return;
    BulletLayer.instance?.hurry(true); // the gun fires faster
    fireStops.hold(this); // until the turtle has disappeared
    bus.emit(ConstantVals.NOTICE_GATLING_START);
  }

  /** However the turtle disappears, its gun flies to the winner. */
  override onDestroy() {
    const { x, y } = this.node;
    if (this.winner !== undefined) bus.emit(ConstantVals.PLAY_GATLING_TO_BATTERY_ANIM, { x, y }, this.winner);
    super.onDestroy();
  }
}
