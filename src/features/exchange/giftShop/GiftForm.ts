// The base of all order forms of the exchange shop: it shows the goods, and sends the order.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer, tellWay } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { RequestFields } from '#core/proto/messages';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import { FORM, isDelivered } from './giftRows';
import { canPay, type Gift, isNobleEnough, showGoods } from './gifts';
import { tellOrdered } from './orders';

export type GiftOrder = RequestFields<typeof ClientCmd.GIFTMALL_BUY_GOODS>;

export abstract class GiftForm extends MyComponent {
  readonly goodsName!: Label;
  readonly picture!: Sprite;
  readonly payBtn!: WordButton;
  protected gift!: Gift;

  override start() {
    // heard here, since the order may have been sent by the window that asks for a code
    this.regCmd(ClientCmd.GIFTMALL_BUY_GOODS, ({ isSuc }) => isSuc && this.closeBtnClick());
  }

  refresh(gift: Gift) {
    this.gift = gift;
    this.goodsName.text = gift.json.goodsname;
    showGoods(this.picture, gift.json);
    this.markPayable();
  }

  override refreshProperty() {
    if (this.gift) this.markPayable();
  }

  /** The button is grey if the player can't pay, and then tells him so. */
  protected markPayable() {
    this.payBtn.color = canPay(this.gift.json, this.count()) ? 'green' : 'grey';
  }

  /** The order, as the player has filled in the form; if something is wrong with it, what he reads about that. */
  protected abstract fill(): GiftOrder | string;

  protected count() {
    return 1;
  }

  protected get lacking() {
    return Language.lang('GiftShopExchangeItem_lack', '', [PackManager.getItemName(this.gift.json.costitemid)]);
  }

  async pay() {
    const { json } = this.gift;
    if (!canPay(json, this.count())) return void tellPlayer(this.lacking);
    const order = this.fill();
    if (typeof order === 'string') return void tellPlayer(order);
    if (!isNobleEnough(json)) return;
    if (!isDelivered(json) && PlayerData.checkBindPhone()) return this.prove(order);
    this.payBtn.interactable = false;
    await this.ask(ClientCmd.GIFTMALL_BUY_GOODS, order, { done: tellOrdered(json.goodsflag === FORM.delivered) });
    this.payBtn.interactable = true;
  }

  /** Before real goods are sent, the player proves with a code that the account is his. */
  private prove(order: GiftOrder) {
    const phoneNumber = GameUtil.instance.mUserInfo.bindPhoneNum;
    const { BindPhoneNumLayer, GiftShopPhoneBind } = ViewConstantVals;
    const bind = () => void PopLayerManager.popView(BindPhoneNumLayer);
    if (phoneNumber) PopLayerManager.popView(GiftShopPhoneBind, { ...order, phoneNumber });
    else tellWay(Language.lang('GiftShopLayer_bindEmail'), ['profile_bind', bind]);
  }
}
