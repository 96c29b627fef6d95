// A stage of an activity: what to do, how far the player has come, what it brings, and the way there.
import { Component } from '#engine/component';
import { backOut } from '#engine/ease';
import { scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { fillRewards, type RewardSlot } from '../tasks/rewardSlots';
import type { Stage } from './ActivityPage';
import type { ActivityKind } from './activityKinds';
import { Status } from './status';

interface Stages {
  readonly stages: readonly Stage[];
  readonly kind: Pick<ActivityKind, 'go' | 'write'>;
  readonly claim: (stage: Stage) => void;
}

export class ActCellBase extends Component implements ListItem<Stages> {
  /** The buttons of the row, one for each status. */
  readonly btns!: Readonly<Record<Status, Node>>;
  readonly light!: Node;
  readonly desLabel!: Label;
  readonly bars!: ProgressBar;
  readonly proLabel!: Label;
  readonly items!: readonly RewardSlot[];
  itemID = 0;
  stage?: Stage;
  jumpListener = () => {};
  getListener = () => {};

  /** Puts the mark "claimed" onto the row, with a motion like that of a stamp. */
  stamp() {
    this.btns[Status.claimed].run(sequence(scaleTo(0, 2.4), scaleTo(0.35, 1, 1, backOut)));
  }

  updateItem(_slot: number, row: number, { stages, kind, claim }: Stages) {
    const stage = stages[row];
    this.stage = stage;
    this.node.active = !!stage;
    if (!stage) return;
    const { text, curVal, totalVal, status, awards } = stage;
    this.desLabel.text = text;
    this.bars.active = !!kind.write;
    // as far above the middle as the bar lies below it
    this.desLabel.y = this.bars.active ? -this.bars.y : 0;
    this.bars.progress = curVal / totalVal;
    this.proLabel.text = [Math.min(curVal, totalVal), totalVal].map((count) => kind.write?.(count)).join('/');
    fillRewards(this.items, awards.map(({ id, count }) => `${id},${count}`).join(';') || '0');
    for (const [shownFor, button] of Object.entries(this.btns)) button.active = Number(shownFor) === status;
    this.light.active = status === Status.ready;
    this.jumpListener = () => kind.go(stage);
    this.getListener = () => claim(stage);
  }
}
