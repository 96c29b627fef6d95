// The octopus captain's prize game: a wheel gives a multiple, and then a strip gives a factor for it.

import { AudioManager } from '#core/sound/AudioManager';
import { sineInOut } from '#engine/ease';
import type { Label } from '#engine/text/label';
import { livingIn, swell } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { factorOf } from '../../sea/caught';
import { turnTo, WheelGame } from '../WheelGame';
import type { FactorReel } from './FactorReel';

/** Seconds until the wheel starts by itself. */
const STARTS_AFTER = 2.6;
const WHEEL_SPIN = { seconds: 3, turns: -6, ease: sineInOut };
/** Seconds for which the strip runs after that. */
const STRIP_RUNS = 5.6;
/** Seconds from the end of the wheel to the end of the game: the strip, and time to read the result. */
const ENDS_AFTER = 8.5;
/** Seconds for which the captain cheers at each result. */
const CHEERS = 1.4;

export class OctopusCaptainRoller extends WheelGame {
  readonly turntableWheel!: Wheel;
  readonly reel!: FactorReel;
  /** The number that the wheel will give, and at the end how the prize is made of both. */
  readonly num1!: Label;
  readonly gold!: Shower;

  async play(prize: Prize) {
    const { hub, fish } = prize;
    const { fishExtraMul: base, fishDeadMultiple: total } = fish;
    const factor = factorOf(fish);
    this.num1.text = base;
    await this.started(prize, STARTS_AFTER);
    AudioManager.instance.playEffect(AudioManager.captain_awards);
    await turnTo(this.turntableWheel.rings[0]!, base, WHEEL_SPIN);
    const over = hub.pause(ENDS_AFTER);
    this.cheer();
    this.tellMultiple(base);
    await this.reel.rollTo(factor, STRIP_RUNS);
    this.tellMultiple(total);
    this.num1.text = `${base} x ${factor} = ${total}`;
    this.num1.run(swell(1.3));
    this.cheer();
    this.gold.emitting = true;
    this.gold.burst(30);
    prize.settle();
    await over;
  }

  private cheer() {
    livingIn(this.node, (it) => it.triumph?.(CHEERS));
  }
}
