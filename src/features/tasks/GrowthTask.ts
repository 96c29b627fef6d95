// A row with a growth task. Some rewards can only be taken when the player has unlocked a higher cannon.

import { Status } from '#core/base/status';
import { LOCKED } from '#core/base/tasks';
import { showWordTips } from '#core/popups/hints';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { type WordButton, wordsOf } from '#ui';
import type { TaskConfRow } from './NewTaskConf';
import { TaskItem } from './TaskItem';

export class GrowthTask extends TaskItem {
  readonly claimBtn!: WordButton;
  readonly underwayMark!: Label;
  readonly lowerDimMask!: Node;
  readonly taskLockNode!: Node;
  readonly taskLockLabel!: Label;
  /** The medal, which has a picture for each quality from 1 to 4. */
  readonly qualityBg!: Sprite;
  readonly qualitySpriteFrames!: readonly Picture[];

  protected override setItemData(row: TaskConfRow) {
    super.setItemData(row);
    const { status, quality, unlocks } = row;
    this.activityPointsLabel.text = row.point;
    this.claimBtn.node.active = status === Status.ready;
    this.underwayMark.active = status === Status.ahead;
    this.lowerDimMask.active = this.taskLockNode.active = status === LOCKED;
    this.taskLockLabel.text = wordsOf('task_needCannon', [unlocks]);
    this.qualityBg.picture = this.qualitySpriteFrames[quality - 1] ?? this.qualitySpriteFrames[0]!;
    showWordTips(this.taskLockNode, wordsOf('unlock_task_desc').replace('%s', String(unlocks)));
  }
}
