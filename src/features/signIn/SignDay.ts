// A day of the row: its reward, whether it can be taken, and for newcomers the spin that multiplies tomorrow's.

import { PackManager } from '../../core/items/PackManager';
import { addTips, onTap } from '../../core/popups/hints';
import type { Button } from '../../engine/button';
import type { Animation } from '../../engine/clips';
import { Component } from '../../engine/component';
import { call, scaleTo, sequence } from '../../engine/motion';
import type { Node } from '../../engine/node';
import { platform } from '../../engine/platform';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import { groundOf } from '../tasks/taskGround';
import { type Day, Status } from './signIn';

/** The multiples of a spin run from 1 to this. */
const MULTIPLES = 10;
/** Seconds for each of them; so many run past, and it stops among the last ones. */
const TICK = 0.03;
const STEPS = 36;
const LAST_STEPS = 10;

export class SignDay extends Component {
  readonly ground!: Sprite;
  readonly icon!: Sprite;
  readonly amountLabel!: Label;
  /** Over what has been claimed. */
  readonly shade!: Node;
  /** Around what can be. */
  readonly light!: Node;
  /** VIP players get it twice. */
  readonly nobleMark!: Node;
  readonly tomorrowNode!: Node;
  readonly spinBtn!: Button;
  /** The multiple that is running past. */
  readonly multipleLabel!: Label;
  readonly handNode!: Node;
  readonly burst!: Animation;
  onClaim?: () => void;
  onSpin?: () => void;
  private isSpinning = false;

  /** `offers`: the spin stands on it. */
  show({ status, noble, rewards: [reward] }: Day, { isTomorrow = false, offers = false } = {}) {
    this.ground.picture = groundOf(status, this.ground.height);
    this.shade.active = status === Status.claimed;
    this.light.active = status === Status.ready;
    this.nobleMark.active = noble !== 0;
    if (this.isSpinning) return; // the spin tells the rest
    this.tomorrowNode.active = isTomorrow && !offers;
    this.spinBtn.node.active = this.handNode.active = offers;
    this.spinBtn.interactable = true;
    this.multipleLabel.active = false;
    if (!reward) return;
    this.icon.picture = PackManager.loadPropSpriteFrame(reward.id);
    this.amountLabel.text = `x${reward.count}`;
    if (status === Status.ready) onTap(this.node, () => this.onClaim?.());
    else addTips(this.node, reward.id);
  }

  /** Runs through the multiples until it stops at the one that was won, and shows what that makes of the reward. */
  spinTo(multiple: number, count: number) {
    let shown = 1 + Math.floor(platform.random() * (MULTIPLES - 1));
    let left = STEPS - shown;
    this.isSpinning = true;
    this.handNode.active = this.spinBtn.node.active = false;
    this.multipleLabel.active = true;
    const tick = () => {
      shown = (shown % MULTIPLES) + 1;
      left--;
      this.multipleLabel.text = `x${shown}`;
      if (left > 0 && (left >= LAST_STEPS || shown !== multiple)) return;
      this.unschedule(tick);
      this.multipleLabel.text = `x${multiple}`;
      this.burst.once('finished', () => this.settle(count), this);
      this.burst.play();
    };
    this.schedule(tick, TICK);
  }

  private settle(count: number) {
    this.multipleLabel.active = false;
    this.amountLabel.text = `x${count}`;
    const end = () => {
      this.isSpinning = false;
      this.tomorrowNode.active = true;
    };
    this.amountLabel.run(sequence(scaleTo(0.3, 1.5), scaleTo(0.2, 1), call(end)));
  }
}
