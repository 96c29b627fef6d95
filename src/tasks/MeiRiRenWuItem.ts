// A task of the day: what it asks for, how far the player has come, what it gives, and the button that leads on.
import { MyCommonpent } from '../base/MyCommonpent';
import type { Node } from '../engine/node';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';
import { triggerEventClose } from '../guide/guideEvents';
import { hintAt } from '../guide/guideTriggerLogic';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import type { ProgressBar } from '../ui';
import { jumpToSceneOrUI } from './jumpTo';
import type { TaskConfRow } from './NewTaskConf';
import { fillRewards, type RewardSlot } from './rewardSlots';
import type { TaskRows } from './TaskPage';
import { groundOf } from './taskGround';
import { partOf, progressText, TaskStatus } from './taskRows';

/** Shows how the first reward is claimed. */
const HINT = 20001;

export class MeiRiRenWuItem extends MyCommonpent {
  readonly ground!: Sprite;
  readonly huoyueduLabel!: Label;
  readonly taskName!: Label;
  readonly taskDesc!: Label;
  readonly jinduLabel!: Label;
  readonly jinduBar!: ProgressBar;
  readonly lingquBtn!: Node;
  readonly qianwangBtn!: Node;
  readonly yilingqu!: Node;
  readonly propNodes!: readonly RewardSlot[];
  /** Where its activity flies off. */
  readonly arrowNode!: Node;
  itemID = 0;
  private itemData?: TaskConfRow;
  private rows?: TaskRows;

  updateItem(_slot: number, index: number, rows: TaskRows) {
    this.node.zIndex = 100 - index; // it slides out above those that close up
    this.rows = rows;
    this.itemData = rows.cellData[index];
    this.node.active = !!this.itemData;
    if (this.itemData) this.setItemData(this.itemData);
    hintAt(this.lingquBtn, HINT, index === 0 && this.itemData?.status === TaskStatus.finished);
  }

  private setItemData(row: TaskConfRow) {
    const { status } = row;
    this.ground.picture = groundOf(status, this.ground.height);
    this.huoyueduLabel.text = `+${row.point}`;
    this.taskName.text = row.name;
    this.taskDesc.text = row.describes;
    this.jinduLabel.text = progressText(row);
    this.jinduBar.progress = partOf(row);
    this.lingquBtn.active = status === TaskStatus.finished;
    this.yilingqu.active = status === TaskStatus.received;
    this.qianwangBtn.active = !this.lingquBtn.active && !this.yilingqu.active;
    fillRewards(this.propNodes, row.awards);
  }

  lingquClick() {
    triggerEventClose(HINT);
    if (this.itemData) this.rows?.claim(this.itemData, this);
  }

  qianwangClick() {
    if (this.itemData) jumpToSceneOrUI(this.itemData, ViewConstantVals.newTaskLayer);
  }
}
