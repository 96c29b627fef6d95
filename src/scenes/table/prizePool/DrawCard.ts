// One of the six cards of a draw, with a prize on its front.

import { PackManager } from '#core/items/PackManager';
import { fullCountOf } from '#core/player/fishTickets';
import { Component } from '#engine/component';
import { call, delay, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { CustomBtn } from '#ui';

export class DrawCard extends Component {
  readonly touch!: CustomBtn;
  /** The part that turns over. */
  readonly body!: Node;
  readonly front!: Node;
  readonly back!: Node;
  readonly icon!: Sprite;
  readonly num!: Label;
  readonly itemName!: Label;
  /** Darkens the front of a card that was not picked. */
  readonly cover!: Node;
  /** Glows around a card that can be picked. */
  readonly light!: Node;
  /** Shines behind the card that has won. */
  readonly shine!: Node;

  show(item: number, count: number) {
    this.icon.picture = PackManager.loadPropSpriteFrame(item);
    this.num.text = fullCountOf(item, count);
    this.itemName.text = PackManager.getItemName(item);
  }

  /** Turns the card over. `seconds` is the time for each half of the turn. */
  turn(isOpen: boolean, seconds: number, after = 0) {
    const change = call(() => {
      this.front.active = isOpen;
      this.back.active = !isOpen;
    });
    this.body.run(sequence(delay(after), scaleTo(seconds, 0, 1), change, scaleTo(seconds, 1, 1)));
  }

  set canBePicked(can: boolean) {
    this.touch.interactable = this.light.active = can;
  }
}
