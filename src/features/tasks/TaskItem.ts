// The base of the rows with a task: what it asks for, how far the player has come, and the reward.

import { MyComponent } from '#core/base/MyComponent';
import { Status } from '#core/base/status';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import type { TaskConfRow } from './NewTaskConf';
import { fillRewards, type RewardSlot } from './rewardSlots';
import type { TaskRows } from './TaskPage';
import { groundOf } from './taskGround';
import { partOf, progressText } from './taskRows';

export abstract class TaskItem extends MyComponent {
  readonly ground!: Sprite;
  /** The points that the task adds. */
  readonly activityPointsLabel!: Label;
  readonly taskName!: Label;
  readonly taskDesc!: Label;
  readonly taskProgressLabel!: Label;
  readonly taskProgressBar!: ProgressBar;
  readonly claimedNode!: Node;
  readonly propNodes!: readonly RewardSlot[];
  itemID = 0;
  protected itemData?: TaskConfRow;
  private rows?: TaskRows;

  updateItem(_slot: number, index: number, rows: TaskRows) {
    this.node.zIndex = 100 - index; // rows further up lie above those below, which move up when one is claimed
    this.rows = rows;
    this.itemData = rows.cellData[index];
    this.node.active = !!this.itemData;
    if (this.itemData) this.setItemData(this.itemData);
  }

  protected setItemData(row: TaskConfRow) {
    this.ground.picture = groundOf(row.status, this.ground.height);
    this.taskName.text = row.name;
    this.taskDesc.text = row.describes;
    this.taskProgressLabel.text = progressText(row);
    this.taskProgressBar.progress = partOf(row);
    this.claimedNode.active = row.status === Status.claimed;
    fillRewards(this.propNodes, row.awards);
  }

  claimClick() {
    if (this.itemData) this.rows?.claim(this.itemData, this);
  }
}
