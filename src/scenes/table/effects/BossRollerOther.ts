// What the table sees over the seat of a player who plays for a boss's prize: a small wheel that turns, and then what it has
// brought.

import { MyComponent } from '../../../core/base/MyComponent';
import { backOut } from '../../../engine/ease';
import { delay, played, scaleTo } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/text/label';

/** Seconds for which the outcome is read. */
const READ = 2;

export class BossRollerOther extends MyComponent {
  /** Turns as long as he plays. */
  readonly animNode!: Node;
  /** How the multiple came about, and what it has brought. */
  readonly resultNode!: Node;
  readonly times!: Label;
  readonly resultLabel!: Label;

  /** Goes on when it has been read. */
  showResult(times: string, score: number) {
    this.times.text = times;
    this.resultLabel.text = score;
    this.animNode.stop();
    this.resultNode.place({ active: true, scale: 0.3 });
    return played(this.resultNode, scaleTo(0.3, 1, 1, backOut), delay(READ));
  }
}
