// A stage of an activity: what to do, how far the player has come, what it brings, and the way there.
import { Status } from '#core/base/status';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { fillRewards, rewardSlot } from '../tasks/rewardSlots';
import type { Stage } from './ActivityPage';
import type { ActivityKind } from './activityKinds';

interface Stages {
  readonly stages: readonly Stage[];
  readonly kind: Omit<ActivityKind, 'dates'>;
  readonly claim: (stage: Stage) => void;
  /** The id of the task that has just been claimed. */
  readonly stageNum?: string;
}

/** The most rewards that stand side by side, and the room for them. */
const MOST = 5;
const ROOM = 310;

export class ActCellBase extends Component implements ListItem<Stages> {
  /** The buttons of the row, one for each status. */
  readonly btns!: Readonly<Record<Status, Node>>;
  readonly light!: Node;
  readonly desLabel!: Label;
  readonly bars!: ProgressBar;
  readonly proLabel!: Label;
  readonly items!: Layout;
  /** A flash on the row that has just been claimed. */
  readonly animNode!: Animation;
  itemID = 0;
  stage?: Stage;
  jumpListener = () => {};
  getListener = () => {};

  updateItem(_slot: number, row: number, { stages, kind, claim, stageNum }: Stages) {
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
    this.showAwards(kind.showsAll ? awards : awards.slice(0, MOST), kind);
    for (const [shownFor, button] of Object.entries(this.btns)) button.active = Number(shownFor) === status;
    this.light.active = status === Status.ready;
    this.jumpListener = () => kind.go(stage);
    this.getListener = () => claim(stage);
    if (status === Status.claimed && stageNum && stage.type === stageNum) this.animNode.play();
  }

  private showAwards(awards: Stage['awards'], { showsAll, write }: Stages['kind']) {
    const { items } = this;
    const slots = awards.map(() => rewardSlot());
    items.clear();
    items.gap = showsAll ? 13 : 0;
    items.add(...slots.map(({ node }) => node));
    items.scale = Math.min(1, ROOM / items.width);
    fillRewards(slots, awards.map(({ id, count }) => `${id},${count}`).join(';') || '0', write);
  }
}
