// The window for a new level with many rewards: they are shown as a list, and then fly to the seat.

import { PackManager } from '#core/items/PackManager';
import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import type { PropPrefab } from '#core/popups/PropPrefab';
import type { Animation } from '#engine/clips';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { inOrder, type LevelUpData, wordsFor } from './awards';

/** Most cells in a single row. */
const ROW = 4;
/** Width of the background for each cell of the row. */
const CELL = 166;
/** What it reaches beyond them, at both ends together. */
const EDGES = 80;

export class LevelUpAward extends BulletPause {
  readonly proPrefab!: Prefab<PropPrefab>;
  readonly act!: Animation;
  readonly titleLabel!: Label;
  /** Used for a single row, with its background. */
  readonly layoutNode!: Layout;
  readonly bg!: Node;
  /** Used for more cells. */
  readonly scoreNode!: Node;
  readonly scoreLayout!: Layout;
  itemList: PropPrefab[] = [];

  override start() {
    this.act.play('levelExpAnimation');
    const { item, title } = dataOf<LevelUpData>(this);
    this.titleLabel.text = title;
    const isFew = item.length <= ROW;
    this.layoutNode.active = isFew;
    this.scoreNode.active = !isFew;
    this.bg.place({ active: isFew }).width = EDGES + CELL * item.length;
    this.itemList = inOrder(item).map((award) => {
      const cell = (isFew ? this.layoutNode : this.scoreLayout).put(this.proPrefab());
      cell.propSprite.picture = PackManager.loadPropSpriteFrame(award.itemId);
      const name = PackManager.getItemName(award.itemId);
      cell.count.text = wordsFor(award);
      if (cell.count.text !== name) cell.itemName.text = name;
      return cell;
    });
  }

  sureBtnListener() {
    dataOf<LevelUpData>(this).closeCallBack?.(this.itemList);
    this.closeBtnClick();
  }
}
