// A chest that opens when the player has enough points from growth tasks.

import { MyComponent } from '#core/base/MyComponent';
import { Status } from '#core/base/status';
import { LOCKED } from '#core/base/tasks';
import { onTap, showBoxContent, showWordTips } from '#core/popups/hints';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { TaskConfRow } from './NewTaskConf';

export class GrowthChest extends MyComponent {
  readonly boxIcon!: Sprite;
  /** The motion of a chest that can be opened. */
  readonly beckon!: Animation;
  /** The pictures of the chests, from the top of the column down. */
  readonly boxSpriteFrames!: readonly Picture[];
  readonly dimMask!: Node;
  readonly claimedNode!: Node;
  readonly label!: Label;
  readonly openNode!: Node;
  /** The line that leads to the next chest. */
  readonly arrowHead!: Node;

  setItemData(row: TaskConfRow, claim: (row: TaskConfRow) => void) {
    const { status, grouporder, number, unlocks } = row;
    const isReady = status === Status.ready;
    this.boxIcon.picture = this.boxSpriteFrames[grouporder - 1] ?? this.boxSpriteFrames[0]!;
    this.label.text = number;
    this.openNode.active = isReady;
    this.dimMask.active = this.claimedNode.active = status === Status.claimed;
    if (isReady) this.beckon.play();
    else this.beckon.reset();
    this.node.off('touchend');
    if (isReady) onTap(this.node, () => claim(row));
    else if (status === LOCKED) showWordTips(this.node, wordsOf('unlock_task_desc').replace('%s', String(unlocks)));
    else if (status !== Status.claimed) showBoxContent(this.node, row);
  }
}
