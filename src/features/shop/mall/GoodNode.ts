// Goods in the second layout of the mall. Only the button buys them, not a tap beside it. Spare, like that layout.
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { ListItem } from '#ui/lists/ListView';
import { realPay } from '../purchase';
import { GIFT, type Goods } from './ShopLayer';

export class GoodNode extends Component implements ListItem<readonly Goods[]> {
  /** The place for the picture: gold, diamonds or a gift. */
  readonly place!: Node;
  readonly pictures!: Readonly<Record<number, () => Node>>;
  readonly getCount!: Label;
  /** The mark that tells how much comes on top for nothing. */
  readonly presentNode!: Node;
  readonly presentCount!: Label;
  readonly doubleNode!: Node;
  /** How many hours the golden frame lasts that comes with the goods. */
  readonly timeLabel!: Label;
  readonly buyBtn!: WordButton;
  itemID = 0;
  private data?: Goods;

  updateItem(_slot: number, index: number, goods: readonly Goods[]) {
    const data = goods[index];
    this.data = data;
    this.node.active = !!data;
    if (!data) return;
    const { tag, amount, first, time, get, present } = data;
    const isGift = tag === GIFT;
    const extra = present[0]?.count ?? 0;
    this.place.clear();
    this.place.put(this.pictures[tag]!());
    this.buyBtn.label.text = `¥${amount}`;
    this.getCount.text = isGift ? '' : (get[0]?.count ?? '');
    this.doubleNode.active = !isGift && !!first;
    this.presentNode.active = !isGift && extra > 0;
    this.presentCount.text = `+${extra}`;
    this.timeLabel.text = time ? `${time}h` : '';
  }

  buyListener() {
    if (this.data) realPay(this.data.id);
  }
}
