// A cell with an item, as all lists of the bag have it.

import { PackManager } from '../../core/items/PackManager';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Prefab } from '../../engine/prefab';
import type { Sprite } from '../../engine/sprite';
import type { Label } from '../../engine/text/label';
import type { Owned } from './owned';

export class GoodsNode extends Component {
  /** All that an empty cell lacks. */
  readonly goodNode!: Node;
  readonly goodIcon!: Sprite;
  readonly goodCount!: Label;
  /** Marks the chosen one. */
  readonly lightLoop!: Node;
  /** Marks what is new. */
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
 * Shows the items of a list; cells without one follow until there are so many. Cells stay where they are, so that a touch
 * that has begun also ends on them. The result are those with an item.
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
