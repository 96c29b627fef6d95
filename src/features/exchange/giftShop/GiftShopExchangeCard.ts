// The order form for phone credit: the phone number, and how much credit.
import { Language } from '#core/base/Language';
import type { EditBox } from '#engine/editbox';
import { GiftShopExchangeItem } from './GiftShopExchangeItem';
import { isElevenDigits } from './giftRows';

export class GiftShopExchangeCard extends GiftShopExchangeItem {
  readonly phoneBox!: EditBox;

  protected override fill() {
    const chargePhone = this.phoneBox.text;
    if (!isElevenDigits(chargePhone)) return Language.lang('GiftShopExchangeAdress_error3');
    return { goodsIndex: this.gift.json.goodsIndex, num: this.count(), chargePhone };
  }
}
