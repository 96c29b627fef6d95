// A pack for newcomers that is sold only for a limited time.
import { toFixed2 } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { getJsonByFileName } from '#core/base/tables';
import { contentsOf } from '#core/items/contentsOf';
import { ITEM, PACK } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import type { PropPrefab } from '#core/popups/PropPrefab';
import type { Layout } from '#engine/layout';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { itemContents } from './contents';
import { type HallMallRow, priceOf, realPay } from './purchase';

/**
 * Fills the page once when it loads, then recomputes the time left on each update until the offer
 * runs out and the page closes itself.
 */
export class LuckyStarLayer extends MyComponent {
  readonly timeLabel!: Label;
  readonly itemsNode!: Layout;
  readonly itemPrefab!: Prefab<PropPrefab>;
  readonly priceLab!: Label;

  override onLoad() {
    super.onLoad();
    for (const { itemId, count } of contentsOf(itemContents(ITEM.luckyStar, 'content'))) {
      const cell = this.itemPrefab().show(itemId, count);
      cell.count.text = count;
      this.itemsNode.put(cell.node);
    }
    // Not awaited: the items and the clock appear at once, and the price follows when the table
    // has been read.
    void this.showPrice();
    this.refreshTime();
  }

  private async showPrice() {
    const goods = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    this.priceLab.text = priceOf(goods?.[PACK.luckyStar]);
  }

  override update() {
    this.refreshTime();
  }

  private refreshTime() {
    const left = PlayerData.getLuckyTime();
    if (left >= 1) {
      // One second is held back, so the clock reaches zero just before the offer ends. With 3661.5
      // left, seconds is 3660 and the parts are 1, 1 and 0.
      const seconds = Math.floor(left - 1);
      const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
      this.timeLabel.text = parts.map(toFixed2).join(':');
      return;
    }
    // Disabled first, so that update does not run this ending again. A rest between 0 and 1 is
    // then set to 0 in the player's data.
    this.enabled = false;
    if (left) PlayerData.decode({ luckyTime: 0 });
    this.closeBtnClick();
  }

  buyBtnClick() {
    realPay(PACK.luckyStar);
  }
}
