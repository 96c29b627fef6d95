// A row with a task of the day. For newcomers, the guide points at the first reward that can be claimed.

import { Status } from '#core/base/status';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { Node } from '#engine/node';
import { hintAt } from '../guide/GuideTriggerLogic';
import { triggerEventClose } from '../guide/guideEvents';
import { jumpToSceneOrUI } from './jumpTo';
import type { TaskConfRow } from './NewTaskConf';
import { TaskItem } from './TaskItem';
import type { TaskRows } from './TaskPage';

/** The guide's hint that shows how to claim the first reward. */
const HINT = 20001;

export class DailyTasksItem extends TaskItem {
  readonly claimBtn!: Node;
  readonly goToBtn!: Node;
  /** Where the star with the points flies off. */
  readonly arrowNode!: Node;

  override updateItem(slot: number, index: number, rows: TaskRows) {
    super.updateItem(slot, index, rows);
    hintAt(this.claimBtn, HINT, index === 0 && this.itemData?.status === Status.ready);
  }

  protected override setItemData(row: TaskConfRow) {
    super.setItemData(row);
    this.activityPointsLabel.text = row.point;
    this.claimBtn.active = row.status === Status.ready;
    this.goToBtn.active = !this.claimBtn.active && !this.claimedNode.active;
  }

  override claimClick() {
    if (!this.itemID) triggerEventClose(HINT);
    super.claimClick();
  }

  /** Leads to where the player can do the task. */
  goClick() {
    if (!this.itemData) return;
    const { tasktype, id } = this.itemData;
    jumpToSceneOrUI(tasktype, ViewConstantVals.newTaskLayer, id);
  }
}
