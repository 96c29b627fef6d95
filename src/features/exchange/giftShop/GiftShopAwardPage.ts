// A large offer beside the shelf: the offer of the day, or on the diamond page, several that take turns.
import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import type { Label } from '#engine/text/label';
import { GiftShopAwardCell } from './GiftShopAwardCell';
import { stockLeft } from './giftRows';
import type { Gift } from './gifts';

export class GiftShopAwardPage extends GiftShopAwardCell {
  readonly wasLabel!: Label;
  readonly limitLabel!: Label;
  readonly stockLabel!: Label;
  /** The time until the next offer. */
  readonly timeLabel!: Label;

  override refresh(gift: Gift) {
    super.refresh(gift);
    const { json, data } = gift;
    this.wasLabel.text = json.discount < 1 ? Language.lang('GiftShopAwardPage_dis') + getWan(json.price) : '';
    this.limitLabel.text = json.userbuylimit < 0 ? '' : Language.lang('giftShop_limit', '', [json.userbuylimit]);
    const left = stockLeft(json, data);
    const stock = Language.lang('GiftShopAwardPage_leftTime') + left + Language.lang('GiftShopAwardPage_fen');
    this.stockLabel.text = Number.isFinite(left) ? stock : '';
  }
}
