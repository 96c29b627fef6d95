// A task of the day. The first that can be claimed shows a newcomer how that is done.
import type { Node } from '../engine/node';
import { triggerEventClose } from '../guide/guideEvents';
import { hintAt } from '../guide/guideTriggerLogic';
import type { TaskConfRow } from './NewTaskConf';
import { TaskItem } from './TaskItem';
import type { TaskRows } from './TaskPage';
import { TaskStatus } from './taskRows';

/** Shows how the first reward is claimed. */
const HINT = 20001;

export class MeiRiRenWuItem extends TaskItem {
  readonly lingquBtn!: Node;
  readonly qianwangBtn!: Node;
  /** Where its activity flies off. */
  readonly arrowNode!: Node;

  override updateItem(slot: number, index: number, rows: TaskRows) {
    super.updateItem(slot, index, rows);
    hintAt(this.lingquBtn, HINT, index === 0 && this.itemData?.status === TaskStatus.finished);
  }

  protected override setItemData(row: TaskConfRow) {
    super.setItemData(row);
    this.huoyueduLabel.text = `+${row.point}`;
    this.lingquBtn.active = row.status === TaskStatus.finished;
    this.qianwangBtn.active = !this.lingquBtn.active && !this.yilingqu.active;
  }

  override lingquClick() {
    triggerEventClose(HINT);
    super.lingquClick();
  }
}
