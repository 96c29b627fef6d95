// One of the goods in the points shop: its picture, its price, and how many the player may still buy today.

import { Language } from '#core/base/Language';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { addTips } from '#core/popups/hints';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { markPrice, type WordButton } from '#ui';
import type { PointsGoods } from './pointsGoods';

export const ownPoints = () => PlayerData.getItemByKey(ITEM.points);

export class IntegralShopPrefab extends Component {
  readonly iconbg_golden!: Node;
  readonly goodSprite!: Sprite;
  readonly label_name!: Label;
  readonly label_leftTime!: Label;
  readonly label_totalTimes!: Label;
  readonly label_cost!: Label;
  /** The button that buys it. It is grey if the player can't have any, and then tells him why. */
  readonly btn_gold!: WordButton;
  readonly targetNode!: Node;
  private goods?: PointsGoods;

  show(goods: PointsGoods) {
    const { itemId, itemName, quality, target, price, dailyTimes, daily, leftTimes, opensAt } = goods;
    this.goods = goods;
    this.iconbg_golden.active = quality;
    this.targetNode.active = target;
    this.goodSprite.picture = PackManager.loadPropSpriteFrame(itemId);
    addTips(this.goodSprite, itemId);
    this.label_name.text = itemName;
    this.btn_gold.color = leftTimes > 0 ? 'yellow' : 'grey';
    this.label_cost.text = price;
    markPrice(this.label_cost, ownPoints() >= price);
    const isLimited = Number.isFinite(leftTimes);
    this.label_totalTimes.text = isLimited && dailyTimes ? Language.lang('pointShop_limit', '', [daily]) : '';
    if (!dailyTimes) this.label_leftTime.text = Language.lang('pointShop_vipOpen', '', [opensAt]);
    else if (!leftTimes) this.label_leftTime.text = Language.lang('pointShop_none');
    else this.label_leftTime.text = isLimited ? Language.lang('IntegralShopLeftTime', '', [leftTimes]) : '';
    return this;
  }

  /** Asks how many the player wants, or tells him why he can't have any. */
  listener() {
    const { goods } = this;
    if (!goods) return;
    if (goods.leftTimes < 1) return tellPlayer(Language.lang('IntegralShop_errBuy'));
    if (PlayerData.getVipLevel() < goods.buyVip)
      return tellPlayer(Language.lang('IntegralShopVip_Insufficient') + goods.buyVip);
    if (ownPoints() < goods.price) return tellPlayer(Language.lang('IntegralShopIntegral_Insufficient'));
    PopLayerManager.popView(ViewConstantVals.IntegralShopConversion, goods);
  }
}
