// The gift of one day. A touch takes it if its day has come.
import { Status } from '#core/base/status';
import { PackManager } from '#core/items/PackManager';
import { onTap } from '#core/popups/hints';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { Stage } from '../activities/ActivityPage';
import { groundOf } from '../tasks/taskGround';

export class GiftDay extends Component {
  readonly ground!: Sprite;
  readonly icon!: Sprite;
  readonly number!: Label;
  /** The light around a gift that can be taken, and the shade over one that has been. */
  readonly light!: Node;
  readonly dimMask!: Node;

  show({ status, awards: [award] }: Stage, claim: () => void) {
    this.ground.picture = groundOf(status, this.ground.height);
    this.light.active = status === Status.ready;
    this.dimMask.active = status === Status.claimed;
    if (!award) return;
    this.icon.picture = PackManager.loadPropSpriteFrame(award.id);
    this.number.text = wordsOf('common_times', [PackManager.getItemName(award.id), award.count]);
    this.node.off('touchend');
    if (status === Status.ready) onTap(this.node, claim);
  }
}
