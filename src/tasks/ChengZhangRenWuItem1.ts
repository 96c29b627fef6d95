// A growth task that is under way. Some rewards wait until the player has a better cannon.
import { MyCommonpent } from '../base/MyCommonpent';
import type { Node } from '../engine/node';
import type { Picture } from '../engine/picture';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';
import { showWordTips } from '../popups/hints';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { type ProgressBar, type WordButton, wordsOf } from '../ui';
import { jumpToSceneOrUI } from './jumpTo';
import type { TaskConfRow } from './NewTaskConf';
import { fillRewards, type RewardSlot } from './rewardSlots';
import type { TaskRows } from './TaskPage';
import { groundOf } from './taskGround';
import { partOf, progressText, TaskStatus } from './taskRows';

export class ChengZhangRenWuItem1 extends MyCommonpent {
  readonly ground!: Sprite;
  readonly huoyueduLabel!: Label;
  readonly huoyueduProgressBar!: ProgressBar;
  readonly taskName!: Label;
  readonly taskDesc!: Label;
  readonly jinduLabel!: Label;
  readonly lingquBtn!: WordButton;
  /** Under way; a touch leads to where it can be done. */
  readonly jinXingZhong!: Node;
  readonly yilingqu!: Node;
  readonly propNodes!: readonly RewardSlot[];
  readonly zhezhaoxia!: Node;
  readonly suoNode!: Node;
  readonly suoziLabel!: Label;
  /** Its medal, one picture for each quality from 1 to 4. */
  readonly qualityBg!: Sprite;
  readonly qualitySpriteFrames!: readonly Picture[];
  itemID = 0;
  private itemData?: TaskConfRow;
  private rows?: TaskRows;

  updateItem(_slot: number, index: number, rows: TaskRows) {
    this.node.zIndex = 100 - index; // it slides out above those that close up
    this.rows = rows;
    this.itemData = rows.cellData[index];
    this.node.active = !!this.itemData;
    if (this.itemData) this.setItemData(this.itemData);
  }

  private setItemData(row: TaskConfRow) {
    const { status, quality, unlocks } = row;
    const isLocked = status === TaskStatus.locked;
    this.ground.picture = groundOf(status, this.ground.height);
    this.huoyueduLabel.text = row.point;
    this.taskName.text = row.name;
    this.taskDesc.text = row.describes;
    this.jinduLabel.text = progressText(row);
    this.huoyueduProgressBar.progress = partOf(row);
    this.lingquBtn.node.active = status === TaskStatus.finished;
    this.jinXingZhong.active = status === TaskStatus.unfinished;
    this.yilingqu.active = status === TaskStatus.received;
    this.zhezhaoxia.active = this.suoNode.active = isLocked;
    this.suoziLabel.text = wordsOf('task_needCannon', [unlocks]);
    this.qualityBg.picture = this.qualitySpriteFrames[quality - 1] ?? this.qualitySpriteFrames[0]!;
    fillRewards(this.propNodes, row.awards);
    showWordTips(this.suoNode, wordsOf('unlock_task_desc').replace('%s', String(unlocks)));
  }

  lingquClick() {
    if (this.itemData) this.rows?.claim(this.itemData, this);
  }

  goClick() {
    if (this.itemData) jumpToSceneOrUI(this.itemData, ViewConstantVals.newTaskLayer);
  }
}
