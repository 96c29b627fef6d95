// One of the seven days: its reward, and whether it can be taken. Newcomers can also spin for a multiple of the next day's
// reward.

import { Status } from '#core/base/status';
import { PackManager } from '#core/items/PackManager';
import { onTap } from '#core/popups/hints';
import type { Button } from '#engine/button';
import type { Animation } from '#engine/clips';
import { Component } from '#engine/component';
import { call, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { groundOf } from '../tasks/taskGround';
import type { Day } from './signIn';

/** The reward makes room for the button of the spin, which multiplies it. */
const ABOVE_BUTTON = { y: 15, scale: 0.85 };
/** The highest multiple of a spin; the lowest is 1. */
const MULTIPLES = 10;
/** The seconds for each multiple that runs past. */
const TICK = 0.03;
/** How many multiples run past. */
const STEPS = 36;
/** How many of them are the last, among which it stops. */
const LAST_STEPS = 10;

export class SignDay extends Component {
  readonly ground!: Sprite;
  /** The picture of the reward, and how many there are. */
  readonly reward!: Node;
  readonly icon!: Sprite;
  readonly amountLabel!: Label;
  /** The shade over a reward that has been claimed. */
  readonly shade!: Node;
  /** The light around a reward that can be claimed. */
  readonly light!: Node;
  /** The mark that VIP players get the reward twice. */
  readonly nobleMark!: Node;
  readonly tomorrowNode!: Node;
  readonly spinBtn!: Button;
  /** The multiple, while the spin runs. */
  readonly multipleLabel!: Label;
  readonly handNode!: Node;
  readonly burst!: Animation;
  onClaim?: () => void;
  onSpin?: () => void;
  private isSpinning = false;

  /** Shows the day. `offers` means that the player can spin for its multiple. */
  show({ status, noble, rewards: [reward] }: Day, { isTomorrow = false, offers = false } = {}) {
    this.ground.picture = groundOf(status, this.ground.height);
    this.shade.active = status === Status.claimed;
    this.light.active = status === Status.ready;
    this.nobleMark.active = noble !== 0;
    if (this.isSpinning) return; // the spin shows the new reward by itself when it stops
    this.tomorrowNode.active = isTomorrow && !offers;
    this.offerSpin(offers);
    this.spinBtn.interactable = true;
    this.multipleLabel.active = false;
    if (!reward) return;
    this.icon.picture = PackManager.loadPropSpriteFrame(reward.id);
    this.amountLabel.text = `x${reward.count}`;
    this.node.off('touchend');
    if (status === Status.ready) onTap(this.node, () => this.onClaim?.());
  }

  private offerSpin(isOffered: boolean) {
    this.spinBtn.node.active = this.handNode.active = isOffered;
    const { y, scale } = isOffered ? ABOVE_BUTTON : { y: 0, scale: 1 };
    this.reward.at(0, y, { scale });
  }

  /** Lets the multiples run past until it stops at the one that the server has drawn, and then shows the new amount. */
  spinTo(multiple: number, count: number) {
    let shown = 1 + Math.floor(platform.random() * (MULTIPLES - 1));
    let left = STEPS - shown;
    this.isSpinning = true;
    this.offerSpin(false);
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
