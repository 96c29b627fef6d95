// The pane of the bag itself: a cell for each item, and beside them the card of the chosen one.

import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { fillGoods, type GoodsNode } from './GoodsNode';
import type { ItemCard } from './ItemCard';
import { bagItems, isLevelGift } from './owned';

/** The least number of cells, also in an empty bag. */
const LEAST = 12;

export class BagPane extends Component {
  readonly goodsLayout!: Node;
  readonly goodsPrefab!: Prefab<GoodsNode>;
  /** The card of the chosen item. */
  readonly card!: ItemCard;
  private cells = new Map<number, GoodsNode>();
  private chosen = 0;

  refresh() {
    const goods = bagItems();
    const news = PlayerData.getRedItem();
    const cells = fillGoods(this.goodsLayout, this.goodsPrefab, goods, ({ id }) => this.choose(id), LEAST);
    this.cells = new Map(goods.map(({ id }, i) => [id, cells[i]!]));
    for (const [id, cell] of this.cells) {
      cell.redDot.active = news.has(String(id));
      if (isLevelGift(id)) cell.goodCount.text = PackManager.getItemName(id);
    }
    // what the player has just sold or used up is no longer there to be shown
    const shown = this.cells.has(this.chosen) ? this.chosen : goods[0]?.id;
    if (shown) this.choose(shown);
  }

  private choose(id: number) {
    this.chosen = id;
    for (const [other, { lightLoop, redDot }] of this.cells) {
      lightLoop.active = other === id;
      if (other === id) redDot.active = false;
    }
    const item = PackManager.getItem(id);
    if (item) this.card.show(item);
  }
}
