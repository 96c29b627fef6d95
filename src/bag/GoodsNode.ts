// A cell with an item, as all lists of the bag have it.
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import type { Prefab } from '../engine/prefab';
import type { Sprite } from '../engine/sprite';
import type { Label } from '../engine/text/label';
import { PackManger } from '../items/PackManger';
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
    this.goodIcon.picture = PackManger.loadPropSpriteFrame(id);
    this.goodCount.text = count;
    this.onTap = onTap;
    return this;
  }

  click() {
    this.onTap?.();
  }
}

/** Fills a list anew. Cells without an item follow until there are so many. */
export function fillGoods(
  list: Node,
  create: Prefab<GoodsNode>,
  goods: readonly Owned[],
  onTap: (item: Owned) => void,
  least = 0,
) {
  list.clear();
  const cells = goods.map((item) => list.put(create()).show(item, () => onTap(item)));
  for (let i = cells.length; i < least; i++) list.put(create());
  return cells;
}
