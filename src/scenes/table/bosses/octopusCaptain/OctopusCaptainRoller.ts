// The octopus captain's prize game: a wheel gives a multiple, and then a strip gives a factor for it. He looks at whichever is running, and
// laughs at each result.

import { AudioManager } from '#core/sound/AudioManager';
import { sineIn, sineInOut, sineOut } from '#engine/ease';
import { jumpBy, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { livingIn, swell, wordsOf } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { factorOf } from '../../sea/caught';
import { WheelGame } from '../WheelGame';
import type { FactorReel } from './FactorReel';
import { species } from './species';

const [, FACTORS] = species.wheels;

/** Seconds until the wheel starts by itself. */
const STARTS_AFTER = 2.6;
const WHEEL_SPIN = { seconds: 3, turns: -6, ease: sineInOut, tick: AudioManager.TURNTABLE_SCROLLING1 };
/** Seconds for which the strip runs after that. */
const STRIP_RUNS = 3.6;
/** Seconds in which the player reads the whole result. */
const RESULT_READ = 1.8;
/** Seconds for which the captain cheers at the first result. */
const CHEERS = 1.4;
/** So high he leaps meanwhile, and so often. */
const LEAPS = { height: 30, times: 3 };
/** Seconds in which he turns to what is running, degrees by which he leans towards it, and how wide he still is halfway: he is no paper. */
const TURNS = { seconds: 0.3, leans: 8, girth: 0.55 };
/** He steers so many times as fast while he waits for it to stop. */
const EAGER = 2.5;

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
    this.watch(1);
    await this.turnTo(wheel, base, WHEEL_SPIN);
    wheel.shut(); // from now on, all look at the strip
    this.cheer();
    this.tellMultiple(base);
    this.num1.text = `${base} × ?`;
    this.watch(-1);
    const open = this.factorsAfter(prize);
    const factors = FACTORS.filter((one) => open.has(one));
    await this.reel.rollTo(factor, factors, STRIP_RUNS, this.pace);
    this.tellMultiple(total);
    this.num1.text = `${base} × ${factor} = ${total}`;
    this.num1.run(swell(1.3));
    this.watch(1); // at the whole multiple
    this.cheer(RESULT_READ, true);
    this.gold.emitting = true;
    this.gold.burst(30);
    prize.settle();
    await hub.pause(RESULT_READ);
    prize.host = this.captain;
  }

  /** `side`: 1 for his wheel, and -1 for the strip. */
  private watch(side: 1 | -1) {
    const { captain } = this;
    const { seconds, leans, girth } = TURNS;
    livingIn(captain, (it) => {
      it.pace = EAGER;
    });
    captain.run(rotateTo(seconds, side * leans, sineInOut));
    if (captain.scaleX * side > 0) return;
    const { scaleY } = captain;
    captain.run(
      sequence(
        scaleTo(seconds / 2, -side * girth * scaleY, scaleY, sineIn),
        scaleTo(0, side * girth * scaleY, scaleY),
        scaleTo(seconds / 2, side * scaleY, scaleY, sineOut),
      ),
    );
  }

  /** `stays`: he laughs until his sum is there. */
  private cheer(seconds = CHEERS, stays = false) {
    livingIn(this.captain, (it) => {
      it.pace = 1;
      it.triumph?.(stays ? undefined : seconds);
    });
    this.captain.run(jumpBy(seconds, 0, 0, LEAPS.height, LEAPS.times));
  }
}
