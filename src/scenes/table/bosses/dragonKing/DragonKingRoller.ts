// The dragon king's prize game: two wheels, one inside the other. The inner one gives a multiple, the outer one a
// factor for it.

import { AudioManager } from '../../../../core/sound/AudioManager';
import { expoInOut, sineInOut } from '../../../../engine/ease';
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

/** Numbers on the outer ring. If the prize has a factor that is not among them, it replaces the first one. */
const generateDecimals = (factor: number) => (FACTORS.includes(factor) ? FACTORS : [factor, ...FACTORS.slice(1)]);

export class DragonKingRoller extends WheelGame {
  readonly wheel!: Wheel;
  readonly gold!: Shower;
  /** The multiples that the prize is made of. */
  readonly label!: Label;

  /** Resolves when the player has seen the result. */
  async play(prize: Prize) {
    const { hub, fish } = prize;
    const [outerCircle, innerCircle] = this.wheel.rings as [Wheel['rings'][0], Wheel['rings'][0]];
    const factor = factorOf(fish);
    generateDecimals(factor).forEach((decimal, i) => void ((outerCircle.fields[i] as Label).text = decimal.toFixed(1)));
    await this.started(prize, STARTS_AFTER);
    const both = turnTo(outerCircle, factor, OUTER);
    await turnTo(innerCircle, fish.fishExtraMul, INNER);
    this.tellMultiple(fish.fishExtraMul);
    this.gold.burst(16);
    this.label.text = `${fish.fishExtraMul} x ?`;
    await both;
    this.tellMultiple(fish.fishDeadMultiple);
    this.gold.burst(40);
    this.label.text = `${fish.fishExtraMul} x ${factor} = ${fish.fishDeadMultiple}`;
    await hub.pause(READ);
  }
}
