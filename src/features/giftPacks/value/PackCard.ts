// The card of a pack for sale: its name, everything in it, what that is worth, and the price.

import { timeToClock } from '#core/base/amounts';
import { countDownTo } from '#core/player/countDown';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import { showContents } from '../../shop/contents';
import { type HallMallRow, priceOf } from '../../shop/purchase';

export class PackCard extends Component {
  readonly nameLabel!: Label;
  /** The place for the picture of the pack. */
  readonly treasure!: Node;
  readonly makeTreasure!: (pack: HallMallRow) => Node;
  /** How much more the gold and the gems in it cost in the mall. */
  readonly worth!: Node;
  readonly worthLabel!: Label;
  /** How long the pack is still offered. */
  readonly clock!: Node;
  readonly clockLabel!: Label;
  readonly contents!: Node;
  readonly itemPrefab!: Prefab<PropPrefab>;
  readonly buyBtn!: WordButton;
  onBuy?: () => void;

  /** Without `ends`, the pack is offered for good. */
  show(pack: HallMallRow, worth: number, ends?: number, over?: () => void) {
    this.nameLabel.text = pack.name ?? '';
    this.buyBtn.label.text = priceOf(pack);
    this.treasure.put(this.makeTreasure(pack));
    this.worth.active = worth > 1;
    this.worthLabel.text = `${Math.floor(worth * 10) * 10}%`;
    this.clock.active = !!ends;
    if (ends) countDownTo(this.clockLabel, ends, over, timeToClock);
    showContents(this.contents, this.itemPrefab, pack.content);
  }
}
