// The snake king's prize game: a double wheel with a multiple on the outer ring and a factor on the inner one.
import { randomArray } from '#core/base/chance';
import { AudioManager } from '#core/sound/AudioManager';
import { backOut, expoInOut, sineInOut } from '#engine/ease';
import { played, scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { swell, wordsOf } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { WheelGame } from '../WheelGame';
import { species } from './species';

/** Numbers on the outer ring. */
export const [OUTER] = species.wheels;

/** Seconds until the wheel is in its place. */
const ENTRANCE = 0.45;
/** Seconds until the rings start by themselves. */
const STARTS_AFTER = 3;
/** How the two rings turn, against each other. */
const SPIN = { seconds: 5, tick: AudioManager.TURNTABLE_SCROLLING1 };
const OUTER_SPIN = { ...SPIN, turns: 12, ease: sineInOut };
const INNER_SPIN = { ...SPIN, turns: -12, ease: expoInOut };
/** Seconds for which the result is shown. */
const READ = 1.6;

/**
 * Eight different factors from 1.0 to 5.9, in random order. One of them is the given one; the others are close to it,
 * so that it does not stand out.
 */
export function generateDecimals(won: number) {
  let tenths = Math.round(won * 10) - 10; // above 1.0
  const decimals = Array.from({ length: 8 }, (_, i) => {
    const decimal = ((tenths % 50) + 10) / 10;
    tenths += (i % 5) + 1;
    return decimal;
  });
  return randomArray(decimals);
}

export class SnakeKingRoller extends WheelGame {
  /** Creates a wheel with these two rings. */
  readonly build!: (outer: readonly number[], inner: readonly number[]) => Wheel;
  readonly place!: Node;
  /** The rule; then that a tap brings it sooner, and the numbers that the prize is made of. */
  readonly label!: Label;
  readonly gold!: Shower;

  /** Resolves when the player has read the result. */
  async play(prize: Prize) {
    const { fishExtraMul: outer, fishDeadMultiple: total } = prize.fish;
    const inner = Number((total / (outer || 1)).toFixed(1));
    const wheel = this.build(OUTER, generateDecimals(inner));
    this.label.text = wordsOf('boss_rule');
    this.place.put(wheel).scale = 0.2;
    await played(wheel, scaleTo(ENTRANCE, 1, 1, backOut));
    await this.started(prize, STARTS_AFTER);
    this.label.text = wordsOf('boss_hurry');
    AudioManager.instance.playEffect(AudioManager.EGYPT_SOUND_TURNTABLE_ROTATE);
    const [outerRing, innerRing] = wheel.rings;
    await Promise.all([this.turnTo(outerRing!, outer, OUTER_SPIN), this.turnTo(innerRing!, inner, INNER_SPIN)]);
    AudioManager.instance.playEffect(AudioManager.THIEF_ADDSCORE);
    this.tellMultiple(total);
    this.label.text = `${outer} x ${inner} = ${total}`;
    this.label.run(swell(1.3));
    this.gold.burst(40);
    await prize.hub.pause(READ);
  }
}
