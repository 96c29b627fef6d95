// One finished task on the banner.
import { MyComponent } from '#core/base/MyComponent';
import type { Label } from '#engine/text/label';
import type { TaskConfRow } from './NewTaskConf';
import { type RewardSlot, showRewards } from './rewardSlots';

export class GrowthTasksGameItem extends MyComponent {
  readonly activityLabel!: Label;
  readonly taskName!: Label;
  readonly taskDesc!: Label;
  readonly propNodes!: readonly RewardSlot[];

  setItemData({ point, name, describes, awards }: TaskConfRow) {
    this.activityLabel.text = point;
    this.taskName.text = name;
    this.taskDesc.text = describes;
    showRewards(this.propNodes, awards);
  }
}
