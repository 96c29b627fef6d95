// The dragon king's prize game: two wheels, one inside the other. The inner one gives a multiple, the outer one a
// factor for it.

import { AudioManager } from '../../../../core/sound/AudioManager';
import { expoInOut, sineInOut } from '../../../../engine/ease';
import { delay, moveBy, parallel, scaleTo, sequence } from '../../../../engine/motion';
import type { Label } from '../../../../engine/text/label';
import type { Shower, Wheel } from '../../../../ui/table';
import type { Prize } from '../../effects/prizeRoad';
import { factorOf } from '../../sea/caught';
import { turnTo, WheelGame } from '../WheelGame';
import { species } from './species';

/** Numbers on the inner and the outer ring. */
export const [MULTIPLES, FACTORS] = species.wheels;

/** Seconds until the wheels start by themselves. */
const STARTS_AFTER = 4.5;
const INNER = { seconds: 9, turns: -13, ease: expoInOut, tick: AudioManager.TURNTABLE_SCROLLING1 };
const OUTER = { seconds: 13, turns: -13, ease: sineInOut, tick: AudioManager.TURNTABLE_SCROLLING3 };
const READ = 1.6;
/**
 * While the rings slow down, the wheel comes so much closer, so that the numbers below the pointer can be read: after so many
 * seconds, in so many.
 */
const [CLOSE, CLOSE_AFTER, COMES] = [1.5, 3.2, 1.8];
const GOES = 0.5;

/** Numbers on the outer ring. If the prize has a factor that is not among them, it replaces the first one. */
const generateDecimals = (factor: number) => (FACTORS.includes(factor) ? FACTORS : [factor, ...FACTORS.slice(1)]);

export class DragonKingRoller extends WheelGame {
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  /** The multiples that the prize is made of. */
  readonly label!: Label;

  /** Makes the wheel so many times as large as at first. The pointer stays where it is. */
  private zoom(scale: number, seconds: number) {
    const { wheel } = this;
    const down = ((wheel.scaleY - scale) * wheel.height) / 2;
    return parallel(scaleTo(seconds, scale, scale, sineInOut), moveBy(seconds, 0, down, sineInOut));
  }

  /** Resolves when the player has seen the result. */
  async play(prize: Prize) {
    const { hub, fish } = prize;
    const [outerCircle, innerCircle] = this.wheel.rings as [Wheel['rings'][0], Wheel['rings'][0]];
    const factor = factorOf(fish);
    generateDecimals(factor).forEach((decimal, i) => void ((outerCircle.fields[i] as Label).text = decimal.toFixed(1)));
    await this.started(prize, STARTS_AFTER);
    const both = turnTo(outerCircle, factor, OUTER);
    this.wheel.run(sequence(delay(CLOSE_AFTER), this.zoom(CLOSE, COMES)));
    await turnTo(innerCircle, fish.fishExtraMul, INNER);
    this.tellMultiple(fish.fishExtraMul);
    this.gold.burst(16);
    this.label.text = `${fish.fishExtraMul} x ?`;
    await both;
    this.tellMultiple(fish.fishDeadMultiple);
    this.gold.burst(40);
    this.wheel.run(this.zoom(1, GOES));
    this.label.text = `${fish.fishExtraMul} x ${factor} = ${fish.fishDeadMultiple}`;
    await hub.pause(READ);
  }
}
