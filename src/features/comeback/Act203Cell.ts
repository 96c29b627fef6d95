// The card of such an offer: what is in it, the usual price, and the button that buys it.
import { getWan } from '#core/base/amounts';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { type WordButton, wordsOf } from '#ui';
import { priceOf } from '../shop/purchase';
import { fillRewards, type RewardSlot } from '../tasks/rewardSlots';
import type { Offer } from './Act203';

export class Act203Cell extends Component {
  readonly describe!: Label;
  readonly iconSprite!: Sprite;
  /** The pictures of offers, by `iconId` from 1 on. */
  readonly itemSprite!: readonly Picture[];
  readonly items!: readonly RewardSlot[];
  readonly oldPrice!: Label;
  readonly newPrice!: WordButton;
  readonly shadow!: Node;

  show({ row, original, iconId, isSold }: Offer, buy: () => void) {
    this.describe.text = row.name ?? '';
    this.iconSprite.picture = this.itemSprite[iconId - 1] ?? this.itemSprite[0]!;
    fillRewards(this.items, row.content || '0', getWan);
    this.oldPrice.text = wordsOf('old_price') + original;
    this.newPrice.label.text = priceOf(row);
    this.newPrice.onClick = buy;
    this.newPrice.node.active = !isSold;
    this.shadow.active = isSold;
  }
}
