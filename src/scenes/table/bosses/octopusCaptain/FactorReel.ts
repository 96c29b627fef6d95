// The strip of factors beside the octopus captain's wheel. It runs past a window and stops at the factor that the
// server has decided.

import { randomArray } from '#core/base/chance';
import { Component } from '#engine/component';
import { easeOut } from '#engine/ease';
import { clamp, lerp } from '#engine/geometry';
import { during, paced, played } from '#engine/motion';
import type { Label } from '#engine/text/label';

/** Distance between two factors. */
const STEP = 104;
/** How often the whole strip runs past before it stops. */
const ROUNDS = 3;
/** Opacity and size of a factor beside the window: the one in it is always the brightest. */
const BESIDE = { opacity: 120, scale: 0.6 };

export class FactorReel extends Component {
  readonly labels!: readonly Label[];

  /** Which factors can come is up to the wheel: until it stands, the strip promises none. */
  override onLoad() {
    for (const label of this.labels) label.text = '×?';
    this.show(0);
  }

  /** Runs `factors` past the window, and resolves when the strip has stopped at `factor`. If they lack it, it replaces one of them. */
  rollTo(factor: number, factors: readonly number[], seconds: number, pace: () => number) {
    const order = randomArray([...factors]);
    const goal = Math.max(0, order.indexOf(factor));
    order[goal] = factor;
    this.labels.forEach((label, i) => void (label.text = `×${order[i % order.length]}`));
    const end = goal + ROUNDS * this.labels.length;
    const roll = during(seconds, () => (part) => this.show(lerp(0, end, part)), easeOut(2.4));
    return played(this.node, paced(pace, roll));
  }

  /** Moves the strip. `turn` is the index of the factor in the window; fractions are between two factors. */
  private show(turn: number) {
    const count = this.labels.length;
    this.labels.forEach((label, i) => {
      // the strip is a ring: a label is less than half a round from the window, on one side or the other
      const ahead = (((i - turn) % count) + count) % count;
      const away = ahead < count / 2 ? ahead : ahead - count;
      const beside = clamp(Math.abs(away) * 2 - 1, 0, 1); // not while any half of it is in the window
      const opacity = lerp(255, BESIDE.opacity, beside);
      label
        .place({ active: Math.abs(away) < 2, opacity })
        .at(0, -away * STEP, { scale: lerp(1, BESIDE.scale, beside) });
    });
  }
}
