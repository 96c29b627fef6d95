// The snake king's prize game: a double wheel with a multiple on the outer ring and a factor on the inner one.
import { randomArray } from '#core/base/chance';
import { BulletPause } from '#core/popups/BulletPause';
import { backOut, expoInOut, sineInOut } from '#engine/ease';
import { pause } from '#engine/frame';
import { delay, played, scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { swell } from '#ui';
import type { Shower, Wheel } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { species } from './species';

/** Numbers on the outer ring. */
export const [OUTER] = species.wheels;

/** Seconds until the wheel is in its place. */
const ENTRANCE = 0.8;
/** Seconds after which it starts by itself. */
const STARTS_AFTER = 0.5;
/** Seconds for which both rings turn. */
const SPINS = 5;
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

export class SnakeKingRoller extends BulletPause {
  /** Creates a wheel with these two rings. */
  readonly build!: (outer: readonly string[], inner: readonly string[]) => Wheel;
  readonly place!: Node;
  /** The result in the middle of the wheel. */
  readonly heart!: Node;
  readonly hubLabel!: Label;
  readonly gold!: Shower;
  readonly startLabel!: Node;
  private touched?: () => void;

  /** A touch starts the rings. Without one, they start by themselves. */
  tap() {
    this.touched?.();
  }

  /** Resolves when the player has read the result. */
  async play({ fish }: Prize) {
    const { fishExtraMul: outer, fishDeadMultiple: total } = fish;
    const inner = Number((total / (outer || 1)).toFixed(1));
    const decimals = generateDecimals(inner);
    const times = (factor: number) => `×${factor}`;
    const wheel = this.build(OUTER.map(times), decimals.map(times));
    this.place.put(wheel).scale = 0.2;
    await played(wheel, scaleTo(0.45, 1, 1, backOut), delay(ENTRANCE - 0.45));
    await Promise.race([pause(STARTS_AFTER, this), new Promise<void>((touched) => (this.touched = touched))]);
    this.startLabel.active = false;
    this.hubLabel.text = '?';
    this.heart.active = true;
    const [outerRing, innerRing] = wheel.rings;
    innerRing!.spinTo(Math.max(0, decimals.indexOf(inner)), SPINS, undefined, { turns: -12, ease: expoInOut });
    await new Promise<void>((stopped) => {
      outerRing!.spinTo(Math.max(0, OUTER.indexOf(outer)), SPINS, stopped, { turns: 12, ease: sineInOut });
    });
    this.hubLabel.text = total;
    this.gold.burst(40);
    await played(this.heart, swell(1.4), delay(READ));
  }
}
