// The strip of factors beside the octopus captain's wheel. It runs past a window and stops at the factor that the
// server has decided.

import { randomArray } from '#core/base/chance';
import { Component } from '#engine/component';
import { easeOut } from '#engine/ease';
import { lerp } from '#engine/geometry';
import { during, played } from '#engine/motion';
import type { Label } from '#engine/text/label';
import { species } from './species';

/** The numbers on the wheel, and those on the strip. */
export const [MULTIPLES, FACTORS] = species.wheels;

/** Distance between two factors. */
const STEP = 74;
/** How often the whole strip runs past before it stops. */
const ROUNDS = 4;

export class FactorReel extends Component {
  readonly labels!: readonly Label[];
  private order: readonly number[] = FACTORS;

  override onLoad() {
    this.order = randomArray([...FACTORS]);
    this.labels.forEach((label, i) => void (label.text = `*${this.order[i]}`));
    this.show(0);
  }

  /** Resolves when the strip has stopped. A factor that is not on the strip replaces the first one. */
  rollTo(factor: number, seconds: number) {
    const goal = Math.max(0, this.order.indexOf(factor));
    this.labels[goal]!.text = `*${factor}`;
    const end = goal + ROUNDS * FACTORS.length;
    return played(
      this.node,
      during(seconds, () => (part) => this.show(lerp(0, end, part)), easeOut(2.4)),
    );
  }

  /** Moves the strip. `turn` is the index of the factor in the window; fractions are between two factors. */
  private show(turn: number) {
    const count = this.labels.length;
    this.labels.forEach((label, i) => {
      // the strip is a ring: a label is less than half a round from the window, on one side or the other
      const ahead = (((i - turn) % count) + count) % count;
      const away = ahead < count / 2 ? ahead : ahead - count;
      label
        .place({ active: Math.abs(away) < 2 })
        .at(0, -away * STEP, { scale: 1 - Math.min(0.4, Math.abs(away) * 0.3) });
    });
  }
}
