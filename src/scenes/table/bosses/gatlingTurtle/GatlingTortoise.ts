// The turtle that brings the free gun. When it dies, the gun flies to its catcher.

import { ConstantVals } from '#core/base/ConstantVals';
import { GUN_FIRES, GUN_SHOTS } from '#core/fish/freeGun';
import { isOwn } from '#core/player/GameUtil';
import { fireStops } from '#core/popups/fireStops';
import { turns } from '#core/popups/turns';
import type { FishStateItem } from '#core/proto/schema';
import { easeIn, quadOut, sineIn } from '#engine/ease';
import { bus } from '#engine/events';
import { glow, moving, rays, spin, wordsOf } from '#ui';
import { EffectLayer } from '../../effects/EffectLayer';
import { SHOWN } from '../../effects/gatlingFlight';
import { Fish } from '../../sea/Fish';
import { FishLayer } from '../../sea/FishLayer';
import { type Finale, perform } from '../../sea/finales';
import { BulletLayer } from '../../shots/BulletLayer';
import { caughtWords, titleOverSea } from '../caughtTitle';
import { species } from './species';

/** Seconds in which it spins. */
const SPINS = 1.5;
/** Seconds for which the winner reads what he has got: until his gun flies through where that stands. */
const TOLD = SPINS + SHOWN;

/** The gun on its back fires wildly, and spins the turtle round like a firework. */
const FIRING_WILDLY: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.15, 26, quadOut],
      [SPINS, -1500, easeIn(1.7)],
    ],
    scale: [
      [0, 1],
      [0.15, 1.15, quadOut],
      [1.15, 1.1],
      [SPINS, 0.15, sineIn],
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
  private leaveScreen?: () => void;

  override die(state?: FishStateItem, chairId?: number) {
    perform(this, FIRING_WILDLY);
    if (state?.fishScore) return; // the winner's seat has another weapon, so the server pays gold
    this.winner = chairId;
    // a player who already has a free gun goes on firing; all others wait for the new one
    if (chairId === undefined || !isOwn(chairId) || BulletLayer.instance?.isFreeBullet) return;
    BulletLayer.instance?.hurry(true); // the gun fires faster
    fireStops.hold(this, { isPlain: true }); // until the turtle has disappeared
    this.leaveScreen = turns.takeScreen();
    bus.emit(ConstantVals.NOTICE_GATLING_START); // Spare: nobody listens
    const hub = FishLayer.instance.effectLayer.get(EffectLayer);
    if (hub) titleOverSea(hub, caughtWords(species.type, wordsOf('gatling_won', [GUN_SHOTS, GUN_FIRES])), TOLD);
  }

  /** However the turtle disappears, its gun flies to the winner. */
  override onDestroy() {
    const { x, y } = this.node;
    if (this.winner !== undefined) bus.emit(ConstantVals.PLAY_GATLING_TO_BATTERY_ANIM, { x, y }, this.winner);
    this.leaveScreen?.();
    super.onDestroy();
  }
}
