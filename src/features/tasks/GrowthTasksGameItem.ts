// One finished task on the banner.
import { MyComponent } from '#core/base/MyComponent';
import type { Label } from '#engine/text/label';
import type { TaskConfRow } from './NewTaskConf';
import { type RewardSlot, showRewards } from './rewardSlots';

export class GrowthTasksGameItem extends MyComponent {
  readonly taskName?: Label;
  readonly propNodes!: readonly RewardSlot[];

  setItemData({ name, awards }: TaskConfRow) {
    if (this.taskName) this.taskName.text = name;
    showRewards(this.propNodes, awards);
  }
}
