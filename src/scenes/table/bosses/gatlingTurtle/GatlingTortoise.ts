// The turtle that brings the free gun. When it dies, the gun flies to its catcher.

import { formatNum } from '#core/base/amounts';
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
import { Spotlight } from '../../sea/Spotlight';
import { BulletLayer } from '../../shots/BulletLayer';
import { caughtWords, titleOverSea } from '../caughtTitle';
import { species } from './species';

/** Seconds for which it stares at who has caught it, while its gun goes off and shakes it. */
const STARES = 0.85;
/** Seconds until it has spun round and become its gun. */
const ENDS = 1.5;
/** Seconds for which the winner reads what he has got: until his gun flies through where that stands. */
const TOLD = ENDS + SHOWN;
/** How often the gun goes off. */
const SHOTS = 7;

/** Each shot of the gun on its back throws it up, with its face to the player; then it spins like a firework. */
const FIRING_WILDLY: Finale = {
  body: {
    y: Array.from({ length: SHOTS * 2 + 1 }, (_, i) => [
      (STARES * i) / SHOTS / 2,
      i % 2 ? 14 : 0,
      i % 2 ? quadOut : sineIn,
    ]),
    angle: [
      [0, 0],
      [0.12, -8, quadOut],
      [STARES, -4],
      [ENDS, -724, easeIn(1.7)],
    ],
    scale: [
      [0, 1],
      [0.15, 1.2, quadOut],
      [STARES, 1.2],
      [ENDS - 0.12, 0.9, sineIn],
      [ENDS, 0, sineIn],
    ],
  },
  behind: () => [moving(rays(260, 10, '#ffffff #ffe27a #ff8a2a', 0.9), spin(0.5)), glow(170, '255,190,80', 1)],
  bursts: [
    [0.3, 100, 'gold'],
    [0.6, 120, 'fire'],
    [0.9, 140, 'gold'],
    [ENDS - 0.15, 170, 'fire'],
  ],
};
/** At another seat that gets no gun for it: the sum on its plate is all that there is to see. */
const PAID_BESIDE: Finale = {
  body: FIRING_WILDLY.body,
  behind: () => [glow(130, '255,190,80', 1)],
  bursts: [[ENDS - 0.15, 100, 'gold']],
};

export class GatlingTortoise extends Fish {
  /** The chair of the player who gets the gun. */
  private winner?: number;
  private leaveScreen?: () => void;

  /** Its gun lights it up. That is enough for a neighbour's. */
  override shines() {
    return isOwn(this.caughtBy) ? undefined : 0;
  }

  override die(state?: FishStateItem, chairId?: number) {
    const gold = state?.fishScore; // the winner's seat has another weapon, so the server pays gold
    const isMine = isOwn(chairId ?? -1);
    perform(this, gold && !isMine ? PAID_BESIDE : FIRING_WILDLY);
    if (gold) return void (isMine && tellWinner(wordsOf('gatling_paid', [GUN_SHOTS, formatNum(gold)])));
    this.winner = chairId;
    // a player who already has a free gun goes on firing; all others wait for the new one
    if (!isMine || BulletLayer.instance?.isFreeBullet) return;
    BulletLayer.instance?.hurry(true); // the gun fires faster
    fireStops.hold(this, { isPlain: true }); // until the turtle has disappeared
    this.leaveScreen = turns.takeScreen();
    bus.emit(ConstantVals.NOTICE_GATLING_START); // Spare: nobody listens
    tellWinner(wordsOf('gatling_won', [GUN_SHOTS, GUN_FIRES]));
  }

  /** However the turtle disappears, its gun flies to the winner. */
  override onDestroy() {
    const { x, y } = this.node;
    if (this.winner !== undefined) bus.emit(ConstantVals.PLAY_GATLING_TO_BATTERY_ANIM, { x, y }, this.winner);
    this.leaveScreen?.();
    super.onDestroy();
  }
}

/** It stays dark until he has read that: in the light, a boss would lie behind the words. */
function tellWinner(what: string) {
  Spotlight.instance?.darken(TOLD);
  const hub = FishLayer.instance.effectLayer.get(EffectLayer);
  if (hub) titleOverSea(hub, caughtWords(species.type, what), TOLD);
}
