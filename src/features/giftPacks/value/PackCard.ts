// The card of a pack for sale: its name, everything in it, and the price.

import type { PropPrefab } from '../../../core/popups/PropPrefab';
import { Component } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import type { Label } from '../../../engine/text/label';
import type { WordButton } from '../../../ui';
import { showContents } from '../../shop/contents';
import { type HallMallRow, priceOf } from '../../shop/purchase';

export class PackCard extends Component {
  readonly nameLabel!: Label;
  readonly contents!: Node;
  readonly itemPrefab!: Prefab<PropPrefab>;
  readonly buyBtn!: WordButton;
  onBuy?: () => void;

  show(pack: HallMallRow) {
    this.nameLabel.text = pack.name ?? '';
    this.buyBtn.label.text = priceOf(pack);
    showContents(this.contents, this.itemPrefab, pack.content);
  }
}
