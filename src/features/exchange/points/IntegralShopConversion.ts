// Asks how many of the goods the player wants to buy for his points.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { bus } from '#engine/events';
import { clamp } from '#engine/geometry';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { markPrice, type WordButton } from '#ui';
import { ownPoints } from './IntegralShopPrefab';
import type { PointsGoods } from './pointsGoods';

/**
 * Ties the window's name to the data it is opened with: the goods that a cell of the shop hands to
 * popView, with leftTimes already worked out for this player.
 */
declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    IntegralShopConversion: PointsGoods;
  }
}

type Bought = Answer<ClientCmd.INTEGRAL_MALL_BUYGOODS>;

export class IntegralShopConversion extends MyComponent {
  readonly subBtn!: WordButton;
  readonly sumBtn!: WordButton;
  readonly maxBtn!: WordButton;
  readonly sureBtn!: WordButton;
  readonly propName!: Label;
  readonly leftTime!: Label;
  readonly curNum!: Label;
  readonly curCostNum!: Label;
  readonly propIcon!: Sprite;
  /**
   * Counts purchases, not pieces. It changes in choose, which keeps it between 1 and allowed.
   */
  private count = 1;
  /**
   * True from the sending of an order until its answer, so that a second touch can't send another
   * one.
   */
  private isAsking = false;

  private get goods() {
    return dataOf<PointsGoods | undefined>(this);
  }

  /** The most that the player may buy today, but at least one. */
  private get allowed() {
    // Goods without a daily limit have infinite leftTimes, so this is infinite too and the plus
    // button never runs out.
    return Math.max(1, this.goods?.leftTimes ?? 1);
  }

  /** The most of these that he can pay, but at least one. */
  private get most() {
    // With 250 points and a price of 100, 2.5 is rounded down to 2. With 50 points the result is
    // 0, which clamp raises to 1; choose then finds that he can't pay and disables the sure
    // button.
    return clamp(Math.floor(ownPoints() / (this.goods?.price ?? 1)), 1, this.allowed);
  }

  override start() {
    const { goods } = this;
    if (!goods) return;
    const { itemId, itemName, leftTimes } = goods;
    this.propName.text = itemName;
    this.propIcon.picture = PackManager.loadPropSpriteFrame(itemId);
    // Infinite leftTimes mean that there is no daily limit, so the line is hidden.
    this.leftTime.active = Number.isFinite(leftTimes);
    this.leftTime.text = Language.lang('IntegralShopConversionTips', '', [leftTimes]);
    this.choose(1);
  }

  /**
   * Choosing the same count again works out the price mark and the buttons from the points he has
   * now.
   */
  override refreshProperty() {
    this.choose(this.count);
  }

  /**
   * Sets the count and redraws what depends on it. For a price of 100, a number of 5 and a count
   * of 3, it shows ×15 and a cost of 300.
   */
  private choose(count: number) {
    const { price = 0, number = 1 } = this.goods ?? {};
    this.count = clamp(count, 1, this.allowed);
    const cost = this.count * price;
    const canPay = ownPoints() >= cost;
    this.curNum.text = `×${this.count * number}`;
    this.curCostNum.text = cost;
    markPrice(this.curCostNum, canPay);
    this.subBtn.interactable = this.count > 1;
    this.sumBtn.interactable = this.count < this.allowed;
    // Compares for inequality because the button also leads downwards: plus may go beyond what he
    // can pay, and this brings the count back.
    this.maxBtn.interactable = this.count !== this.most;
    this.sureBtn.interactable = canPay && !this.isAsking;
  }

  subBtnClick() {
    this.choose(this.count - 1);
  }

  sumBtnClick() {
    this.choose(this.count + 1);
  }

  maxBtnClick() {
    this.choose(this.most);
  }

  /**
   * The flag has to change before each call of choose, which reads it to set the sure button. The
   * count is taken before the wait, so the order and the amount shown afterwards agree even if he
   * has touched plus or minus meanwhile.
   */
  async sureBtnClick() {
    const { goods, count } = this;
    if (!goods || this.isAsking) return;
    this.isAsking = true;
    this.choose(count);
    const done = (bought: Bought) => bought.success && this.tellBought(bought.goods?.itemId ?? goods.itemId);
    await this.ask(ClientCmd.INTEGRAL_MALL_BUYGOODS, { goodsId: goods.goodsId, num: count }, { done });
    this.isAsking = false;
    this.choose(count);
  }

  /**
   * Once the message calls back, closes the shop and this window and announces the item on the
   * bus.
   */
  private tellBought(item: number) {
    tellPlayer(Language.lang(item === ITEM.creditCard ? 'pointShop_inBag' : 'IntegralShopConversionSuccess'), () => {
      if (!this.isValid) return; // he has gone elsewhere meanwhile
      const { IntegralShop, IntegralShopConversion } = ViewConstantVals;
      PopLayerManager.closeView(IntegralShop);
      PopLayerManager.closeView(IntegralShopConversion);
      bus.emit(ConstantVals.CONVERSION_BOMB, item);
    });
  }
}
