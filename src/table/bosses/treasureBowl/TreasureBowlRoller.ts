// The game of the treasure bowl: three digits roll to the multiple, and gold wells up.

import { backOut } from '../../../engine/ease';
import { scaleTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Shower } from '../../../ui/table';
import { DigitGame } from '../DigitGame';

export class TreasureBowlRoller extends DigitGame {
  /** What gives way when the gold comes. */
  readonly bowl!: Node;
  readonly gold!: Shower;

  protected override stand() {
    this.gold.emitting = true;
    this.gold.burst(30);
    this.bowl.run(sequence(scaleTo(0.08, 1.2, 0.85), scaleTo(0.4, 1, 1, backOut)));
  }
}
