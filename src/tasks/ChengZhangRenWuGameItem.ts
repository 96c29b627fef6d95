// A finished task on the banner.
import { MyCommonpent } from '../base/MyCommonpent';
import type { Label } from '../engine/text/label';
import type { TaskConfRow } from './NewTaskConf';
import { fillRewards, type RewardSlot } from './rewardSlots';

export class ChengZhangRenWuGameItem extends MyCommonpent {
  readonly huoYueDuLabel!: Label;
  readonly taskName!: Label;
  readonly taskDesc!: Label;
  readonly propNodes!: readonly RewardSlot[];

  setItemData({ point, name, describes, awards }: TaskConfRow) {
    this.huoYueDuLabel.text = point;
    this.taskName.text = name;
    this.taskDesc.text = describes;
    fillRewards(this.propNodes, awards);
  }
}
