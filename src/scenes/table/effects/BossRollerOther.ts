// What the other players see above the seat of a player who plays for a boss's prize: a small turning wheel, and then
// the result.

import { MyComponent } from '../../../core/base/MyComponent';
import { backOut } from '../../../engine/ease';
import { delay, played, scaleTo } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';

/** Seconds for which the result is shown. */
const READ = 2;

export class BossRollerOther extends MyComponent {
  /** Turns while the winner plays. */
  readonly animNode!: Node;
  /** The multiples and the amount that was won. */
  readonly resultNode!: Node;
  readonly times!: Label;
  readonly resultLabel!: Label;

  /** Resolves when the result has been shown long enough. */
  showResult(times: string, score: number) {
    this.times.text = times;
    this.resultLabel.text = score;
    this.animNode.stop();
    this.resultNode.place({ active: true, scale: 0.3 });
    return played(this.resultNode, scaleTo(0.3, 1, 1, backOut), delay(READ));
  }
}
