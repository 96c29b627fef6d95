// The octopus captain's prize game: a wheel gives a multiple, and then a strip gives a factor for it.

import { AudioManager } from '#core/sound/AudioManager';
import { sineInOut } from '#engine/ease';
import { jumpBy } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, swell, wordsOf } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { factorOf } from '../../sea/caught';
import { WheelGame } from '../WheelGame';
import { FACTORS, type FactorReel } from './FactorReel';

/** Seconds until the wheel starts by itself. */
const STARTS_AFTER = 2.6;
const WHEEL_SPIN = { seconds: 3, turns: -6, ease: sineInOut, tick: AudioManager.TURNTABLE_SCROLLING1 };
/** Seconds for which the strip runs after that. */
const STRIP_RUNS = 3.6;
/** The same if only one factor can follow: the multiple is the highest already. */
const NO_CHOICE = 0.8;
/** Seconds in which the player reads the whole result. */
const RESULT_READ = 1.8;
/** Seconds for which the captain cheers at each result. */
const CHEERS = 1.4;
/** So high he leaps meanwhile, and so often. */
const LEAPS = { height: 44, times: 3 };

export class OctopusCaptainRoller extends WheelGame {
  readonly turntableWheel!: Wheel;
  readonly reel!: FactorReel;
  /** The rule; then that a tap brings it sooner, and the multiples that the prize is made of. */
  readonly num1!: Label;
  readonly gold!: Shower;
  readonly captain!: Node;

  async play(prize: Prize) {
    const { hub, fish } = prize;
    const { fishExtraMul: base, fishDeadMultiple: total } = fish;
    const factor = factorOf(fish);
    const wheel = this.turntableWheel.rings[0]!;
    this.num1.text = wordsOf('boss_rule');
    await this.started(prize, STARTS_AFTER);
    this.num1.text = wordsOf('boss_hurry');
    AudioManager.instance.playEffect(AudioManager.captain_awards);
    await this.turnTo(wheel, base, WHEEL_SPIN);
    this.cheer();
    this.tellMultiple(base);
    this.num1.text = `${base} x ?`;
    const isLost = this.isLostAfter(prize);
    const factors = FACTORS.filter((one) => !isLost(one));
    this.reel.fill(factors);
    await this.reel.rollTo(factor, factors.length > 1 ? STRIP_RUNS : NO_CHOICE, this.pace);
    this.tellMultiple(total);
    this.num1.text = `${base} x ${factor} = ${total}`;
    this.num1.run(swell(1.3));
    this.cheer();
    this.gold.emitting = true;
    this.gold.burst(30);
    prize.settle();
    await hub.pause(RESULT_READ);
    prize.host = this.captain;
  }

  private cheer() {
    livingIn(this.captain, (it) => it.triumph?.(CHEERS));
    this.captain.run(jumpBy(CHEERS, 0, 0, LEAPS.height, LEAPS.times));
  }
}
