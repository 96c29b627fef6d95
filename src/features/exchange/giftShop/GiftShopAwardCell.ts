// Goods on a shelf of the exchange shop; a touch leads to their form.
import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import { tellPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { markPrice, type WordButton } from '#ui';
import { costOf } from './giftRows';
import { canPay, type Gift, showGoods, standingOf } from './gifts';

/** What stands in place of the price if the goods can't be had: they are sold out, or the player has had all that he may. */
const NOT_TO_BE_HAD = { soldOut: 'common_soldOut', enough: 'giftShop_hadAll' } as const;

export class GiftShopAwardCell extends Component {
  readonly goodsName!: Label;
  readonly picture!: Sprite;
  readonly costIcon!: Sprite;
  readonly costLabel!: Label;
  /** The price, with the picture of what it is paid in. */
  readonly costNode!: Node;
  readonly goneLabel!: Label;
  readonly buyBtn!: WordButton;
  /** The mark that tells by how much the price is reduced. */
  readonly saleNode!: Node;
  readonly saleLabel!: Label;
  private gift?: Gift;

  refresh(gift: Gift) {
    this.gift = gift;
    const { json } = gift;
    const standing = standingOf(gift);
    this.goodsName.text = json.goodsname;
    showGoods(this.picture, json);
    this.costIcon.picture = PackManager.loadPropSpriteFrame(json.costitemid);
    this.costLabel.text = getWan(costOf(json));
    markPrice(this.costLabel, canPay(json));
    this.costNode.active = this.buyBtn.interactable = standing === 'open';
    this.goneLabel.text = standing === 'open' ? '' : Language.lang(NOT_TO_BE_HAD[standing]);
    this.saleNode.active = json.discount < 1;
    this.saleLabel.text = `-${Math.round((1 - json.discount) * 100)}%`;
  }

  pay() {
    const { gift } = this;
    if (!gift) return;
    const standing = standingOf(gift);
    if (standing !== 'open') return void tellPlayer(Language.lang(NOT_TO_BE_HAD[standing]));
    PopLayerManager.popView(ViewConstantVals.GiftShopExchangeLayer, { data: gift.data, json: [gift.json] });
  }
}
