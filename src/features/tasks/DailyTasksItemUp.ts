// A chest that opens when the player has enough points of the day, with what is in it.

import { getWan } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { Status } from '#core/base/status';
import { contentsOf } from '#core/items/contentsOf';
import { PackManager } from '#core/items/PackManager';
import { addTips, onTap } from '#core/popups/hints';
import type { Animation } from '#engine/clips';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { styled } from '#ui';
import type { TaskConfRow } from './NewTaskConf';

/**
 * `DailyTasks` calls `setData` again at each draw, so a slot may go from locked to ready to
 * claimed, and every call has to set all that depends on the status.
 */
export class DailyTasksItemUp extends MyComponent {
  readonly propIcon!: Sprite;
  /** The motion of a chest that can be opened. */
  readonly beckon!: Animation;
  readonly dimMask!: Node;
  readonly tickMark!: Node;
  readonly openNode!: Node;
  readonly upLabel!: Label;
  readonly bottomLabel!: Label;

  setData(row: TaskConfRow, claim: (row: TaskConfRow) => void) {
    const { status, awards, number } = row;
    const isReady = status === Status.ready;
    const isTaken = status === Status.claimed;
    // Only the first reward is shown. If there is none, the amount reads as 0, the picture stays
    // as it was and no tip is added.
    const [reward] = contentsOf(awards);
    this.openNode.active = isReady;
    this.dimMask.active = this.tickMark.active = isTaken;
    this.upLabel.text = number;
    this.bottomLabel.text = getWan(reward?.count ?? 0);
    this.bottomLabel.style = styled(isReady ? 'gold' : 'white', 19);
    if (reward) this.propIcon.picture = PackManager.loadPropSpriteFrame(reward.itemId);
    // A tap claims only while the chest is ready. Before and after that, the node gets a tip about
    // the reward instead.
    if (isReady) {
      this.beckon.play();
      onTap(this.node, () => claim(row));
    } else {
      // Ends the motion that a chest may still have from when it was ready.
      this.beckon.reset();
      if (reward) addTips(this.node, reward.itemId);
    }
  }
}
