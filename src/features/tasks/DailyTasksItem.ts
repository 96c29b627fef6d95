// A task of the day. The first that can be claimed shows a newcomer how that is done.

import { ViewConstantVals } from '../../core/popups/ViewConstantVals';
import type { Node } from '../../engine/node';
import { hintAt } from '../guide/GuideTriggerLogic';
import { triggerEventClose } from '../guide/guideEvents';
import { jumpToSceneOrUI } from './jumpTo';
import type { TaskConfRow } from './NewTaskConf';
import { TaskItem } from './TaskItem';
import type { TaskRows } from './TaskPage';
import { TaskStatus } from './taskRows';

/** Shows how the first reward is claimed. */
const HINT = 20001;

export class DailyTasksItem extends TaskItem {
  readonly claimBtn!: Node;
  readonly goToBtn!: Node;
  /** Where its activity flies off. */
  readonly arrowNode!: Node;

  override updateItem(slot: number, index: number, rows: TaskRows) {
    super.updateItem(slot, index, rows);
    hintAt(this.claimBtn, HINT, index === 0 && this.itemData?.status === TaskStatus.finished);
  }

  protected override setItemData(row: TaskConfRow) {
    super.setItemData(row);
    this.activityPointsLabel.text = `+${row.point}`;
    this.claimBtn.active = row.status === TaskStatus.finished;
    this.goToBtn.active = !this.claimBtn.active && !this.claimedNode.active;
  }

  override claimClick() {
    triggerEventClose(HINT);
    super.claimClick();
  }

  /** To where it can be done. */
  goClick() {
    if (this.itemData) jumpToSceneOrUI(this.itemData, ViewConstantVals.newTaskLayer);
  }
}
