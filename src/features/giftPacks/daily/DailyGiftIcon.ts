// One item of a daily pack, with the smaller amount that the mall sells for the same money.
import { getWan } from '#core/base/amounts';
import { PackManager } from '#core/items/PackManager';
import { addTips } from '#core/popups/hints';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { Award } from './dayGifts';

export class DailyGiftIcon extends Component {
  readonly iconSprite!: Sprite;
  readonly priceLabel!: Label;
  readonly disNode!: Node;
  readonly disLabel!: Label;

  refresh({ itemId, price, disPrice }: Award) {
    this.iconSprite.picture = PackManager.loadPropSpriteFrame(itemId);
    this.priceLabel.text = getWan(price);
    this.priceLabel.y = disPrice ? 10 : 0;
    this.disNode.active = disPrice > 0;
    this.disLabel.text = getWan(disPrice);
    addTips(this.node, itemId);
  }
}
