// A prize that waits, can be taken, or has been taken.

import { Status } from '#core/base/status';
import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

export class RewardCell extends Component {
  readonly ground!: Sprite;
  /** The grounds, by the state of the prize. */
  readonly grounds!: Readonly<Record<Status, Picture>>;
  readonly icon!: Sprite;
  readonly countLabel!: Label;
  /** The tick on a prize that has been taken, and the light around one that can be. */
  readonly tickMark!: Node;
  readonly claimableMark!: Node;
  /** The shade that fades away when a prize has just been unlocked; `GrowthPackItem` shows it. */
  readonly dimMask!: Node;

  /** Shows a prize. A touch takes it if it is ready, and otherwise tells what it is. */
  show(item?: string | number, count = 0, status = Status.ahead, take?: () => void) {
    this.icon.active = this.countLabel.active = item !== undefined;
    this.ground.picture = this.grounds[status];
    this.tickMark.active = status === Status.claimed;
    this.claimableMark.active = status === Status.ready;
    this.dimMask.active = false;
    if (item === undefined) return;
    this.icon.picture = PackManager.loadPropSpriteFrame(item);
    this.countLabel.text = count;
    addTips(this.node, item);
    if (status !== Status.ready || !take) return;
    this.node.off('touchend');
    this.node.on('touchend', take);
  }
}
