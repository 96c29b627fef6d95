// The strip of factors beside the octopus captain's wheel: it runs past its window, and stops where the server has decided.

import { randomArray } from '../../../../core/base/chance';
import { Component } from '../../../../engine/component';
import { easeOut } from '../../../../engine/ease';
import { lerp } from '../../../../engine/geometry';
import { during, played } from '../../../../engine/motion';
import type { Label } from '../../../../engine/text/label';
import { species } from './species';

export const [MULTIPLES, FACTORS] = species.wheels;

/** From one factor to the next. */
const STEP = 74;
/** Times round the strip before it stops. */
const ROUNDS = 4;

export class FactorReel extends Component {
  readonly labels!: readonly Label[];
  private order: readonly number[] = FACTORS;

  override onLoad() {
    this.order = randomArray([...FACTORS]);
    this.labels.forEach((label, i) => void (label.text = `×${this.order[i]}`));
    this.show(0);
  }

  /** Goes on when it stands. One that is not on the strip takes the place of the first. */
  rollTo(factor: number, seconds: number) {
    const goal = Math.max(0, this.order.indexOf(factor));
    this.labels[goal]!.text = `×${factor}`;
    const end = goal + ROUNDS * FACTORS.length;
    return played(
      this.node,
      during(seconds, () => (part) => this.show(lerp(0, end, part)), easeOut(2.4)),
    );
  }

  /** Which of them is in the window; a part of one is on the way. */
  private show(turn: number) {
    const count = this.labels.length;
    this.labels.forEach((label, i) => {
      const away = ((((i - turn + count / 2) % count) + count) % count) - count / 2;
      label
        .place({ active: Math.abs(away) < 2 })
        .at(0, -away * STEP, { scale: 1 - Math.min(0.4, Math.abs(away) * 0.3) });
    });
  }
}
