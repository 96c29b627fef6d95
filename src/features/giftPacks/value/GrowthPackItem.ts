// A column of the growth pack: a cannon, its free prize, and the prize for players who have bought the pack.

import { Language } from '#core/base/Language';
import { Status } from '#core/base/status';
import { Component } from '#engine/component';
import { delay, fadeOut, hide, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ListItem } from '#ui/lists/ListView';
import type { GrowthStage } from './growthStages';
import type { RewardCell } from './RewardCell';

interface Growth {
  readonly stages: readonly GrowthStage[];
  readonly claim: (stage: GrowthStage, isPaid: boolean) => void;
}

export class GrowthPackItem extends Component implements ListItem<Growth> {
  readonly titleLabel!: Label;
  /** The ground that marks a great cannon. */
  readonly blueBg!: Node;
  readonly free!: RewardCell;
  readonly paid!: RewardCell;
  itemID = 0;
  paidStatus = Status.ahead;

  updateItem(_slot: number, row: number, { stages, claim }: Growth) {
    const stage = stages[row];
    if (!stage) return;
    const [paid] = Object.entries(stage.paid.payRewards);
    this.paidStatus = stage.paid.status;
    this.titleLabel.text = Language.lang('common_multiple', '', [stage.multiple]);
    this.blueBg.active = stage.isGreat;
    this.free.show(stage.award?.id, stage.award?.count, stage.status, () => claim(stage, false));
    this.paid.show(paid?.[0], paid?.[1], stage.paid.status, () => claim(stage, true));
  }

  /** Takes the cover off the paid prize, after so many seconds. */
  playUnLockAnim(seconds: number) {
    const { dimMask } = this.paid;
    dimMask.stop();
    dimMask.place({ active: true, opacity: 255 });
    dimMask.run(sequence(delay(seconds), fadeOut(0.35), hide()));
  }
}
