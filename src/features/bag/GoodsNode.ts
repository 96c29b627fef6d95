// A cell that shows an item and its count, for all lists of the bag.

import { PackManager } from '#core/items/PackManager';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { Owned } from './owned';

export class GoodsNode extends Component {
  /** Everything in the cell that is hidden while it is empty. */
  readonly goodNode!: Node;
  readonly goodIcon!: Sprite;
  readonly goodCount!: Label;
  /** The light around the chosen item. */
  readonly lightLoop!: Node;
  /** The red mark of a new item. */
  readonly redDot!: Node;
  private onTap?: () => void;

  show({ id, count }: Owned, onTap?: () => void) {
    this.goodNode.active = true;
    this.goodIcon.picture = PackManager.loadPropSpriteFrame(id);
    this.goodCount.text = count;
    this.onTap = onTap;
  }

  empty() {
    this.goodNode.active = false;
    this.onTap = undefined;
  }

  click() {
    this.onTap?.();
  }
}

/**
 * Shows each item of a list in a cell, followed by empty cells until there are `least`. Existing cells are used again, so that
 * a touch which has begun on one also ends on it. Returns the cells with an item.
 */
export function fillGoods(
  list: Node,
  create: Prefab<GoodsNode>,
  goods: readonly Owned[],
  onTap: (item: Owned) => void,
  least = 0,
) {
  const wanted = Math.max(goods.length, least);
  for (const cell of list.children.slice(wanted)) cell.destroy();
  while (list.children.length < wanted) list.put(create());
  const cells = list.children.map((cell) => cell.get(GoodsNode)!);
  cells.forEach((cell, i) => {
    const item = goods[i];
    if (item) cell.show(item, () => onTap(item));
    else cell.empty();
  });
  return cells.slice(0, goods.length);
}
