// The monthly card: what it brings at once and every day, its price, and how many days the player still has it.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { getJsonByFileName } from '#core/base/tables';
import { contentsOf } from '#core/items/contentsOf';
import { ITEM, PACK } from '#core/items/ids';
import { umCounter } from '#core/phone/counter';
import { PlayerData } from '#core/player/PlayerData';
import type { PropPrefab } from '#core/popups/PropPrefab';
import { AudioManager } from '#core/sound/AudioManager';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { itemContents, showContents } from '../contents';
import { type HallMallRow, priceOf, realPay } from '../purchase';

export class VipGiftLayer extends MyComponent {
  readonly priceLab!: Label;
  /** What is shown while the player has the card, and while he doesn't. */
  readonly hideNode!: Node;
  readonly openNode!: Node;
  readonly leftLabel!: Label;
  /** The items that come every day. */
  readonly itemsNode!: Layout;
  readonly itemPrefab!: Prefab<PropPrefab>;
  /** The gold that comes at once. */
  readonly goldLabel!: Label;

  override onLoad() {
    super.onLoad();
    const gold = contentsOf(itemContents(ITEM.nobleCard, 'immediately')).find(({ itemId }) => itemId === ITEM.gold);
    if (gold) this.goldLabel.text = Language.lang('shop_counted', '', [gold.count, Language.lang('gold')]);
    showContents(this.itemsNode, this.itemPrefab, itemContents(ITEM.nobleCard, 'content'));
    this.refreshProperty();
    void this.showPrice();
    AudioManager.instance.playOnlyOnceAudio(AudioManager.GUIDE_MONTHLY_CARD);
  }

  private async showPrice() {
    const goods = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    this.priceLab.text = priceOf(goods?.[PACK.monthlyCard]);
  }

  override refreshProperty() {
    const days = PlayerData.getTimeOfNoble();
    this.hideNode.active = days > 0;
    this.openNode.active = days <= 0;
    this.leftLabel.text = Language.lang('VipGiftLayer_leftTime', '', [days]);
  }

  giftListener() {
    umCounter('A_VipGiftGetBtn', '新点击贵族礼包获取按钮');
    realPay(PACK.monthlyCard);
    super.closeBtnClick();
  }

  override closeBtnClick() {
    umCounter('A_VipGiftLayerClose', '新点击贵族礼包关闭按钮');
    super.closeBtnClick();
  }
}
