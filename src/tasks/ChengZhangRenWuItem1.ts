// A growth task that is under way. Some rewards wait until the player has a better cannon.
import type { Node } from '../engine/node';
import type { Picture } from '../engine/picture';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';
import { showWordTips } from '../popups/hints';
import { type WordButton, wordsOf } from '../ui';
import type { TaskConfRow } from './NewTaskConf';
import { TaskItem } from './TaskItem';
import { TaskStatus } from './taskRows';

export class ChengZhangRenWuItem1 extends TaskItem {
  readonly lingquBtn!: WordButton;
  /** Under way; a touch leads to where it can be done. */
  readonly jinXingZhong!: Node;
  readonly zhezhaoxia!: Node;
  readonly suoNode!: Node;
  readonly suoziLabel!: Label;
  /** Its medal, one picture for each quality from 1 to 4. */
  readonly qualityBg!: Sprite;
  readonly qualitySpriteFrames!: readonly Picture[];

  protected override setItemData(row: TaskConfRow) {
    super.setItemData(row);
    const { status, quality, unlocks } = row;
    this.huoyueduLabel.text = row.point;
    this.lingquBtn.node.active = status === TaskStatus.finished;
    this.jinXingZhong.active = status === TaskStatus.unfinished;
    this.zhezhaoxia.active = this.suoNode.active = status === TaskStatus.locked;
    this.suoziLabel.text = wordsOf('task_needCannon', [unlocks]);
    this.qualityBg.picture = this.qualitySpriteFrames[quality - 1] ?? this.qualitySpriteFrames[0]!;
    showWordTips(this.suoNode, wordsOf('unlock_task_desc').replace('%s', String(unlocks)));
  }
}
