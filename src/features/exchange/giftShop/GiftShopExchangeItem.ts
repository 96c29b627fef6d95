// The order form for goods that come by the game's own mail: how many, the price, and what the player has left afterwards.
import { getWan } from '#core/base/amounts';
import { Language } from '#core/base/Language';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import { GiftForm, type GiftOrder } from './GiftForm';
import { costOf, isDelivered, mostAtOnce, stockLeft } from './giftRows';
import { canPay, type Gift } from './gifts';

const WHITE = 0xffffff;
const RED = 0xff8a70;

export class GiftShopExchangeItem extends GiftForm {
  readonly noticeLabel!: Label;
  readonly stockLabel!: Label;
  readonly countLabel!: Label;
  readonly costIcon!: Sprite;
  readonly costLabel!: Label;
  /** What the player has left after the order, or that he can't pay. */
  readonly leftLabel!: Label;
  readonly subBtn!: WordButton;
  readonly sumBtn!: WordButton;
  /**
   * Never below 1; changed only through `choose`, which redraws all that depends on it.
   */
  private num = 1;

  /**
   * The base sets `gift` first, which everything below reads. A form shown again starts at one
   * piece.
   */
  override refresh(gift: Gift) {
    super.refresh(gift);
    const { json, data } = gift;
    this.noticeLabel.text = Language.lang(isDelivered(json) ? 'GiftShopExchange_des12' : 'GiftShopExchange_des4');
    const stock = stockLeft(json, data);
    this.stockLabel.text = Number.isFinite(stock) ? `${Language.lang('GiftShopExchange_des1')} ${stock}` : '';
    this.costIcon.picture = PackManager.loadPropSpriteFrame(json.costitemid);
    this.choose(1);
  }

  /**
   * The number stays when the balance changes, even if it can no longer be paid: the form then
   * turns to its "can't pay" look.
   */
  override refreshProperty() {
    if (this.gift) this.choose(this.num);
  }

  /**
   * Both limits must hold: what may be ordered at once, and what the balance covers.
   */
  private mayHave(num: number) {
    const { json, data } = this.gift;
    return num <= mostAtOnce(json, data) && canPay(json, num);
  }

  /**
   * `num` is stored first, because `markPayable` reads it through `count()`. With a balance of
   * 500, a cost of 300 shows 200 left in white; a cost of 600 gives -100, so the lack is told in
   * red.
   */
  private choose(num: number) {
    this.num = num;
    const { json } = this.gift;
    const cost = costOf(json, num);
    const left = PlayerData.getItemByKey(json.costitemid) - cost;
    this.countLabel.text = num;
    this.costLabel.text = getWan(cost);
    this.leftLabel.text = left < 0 ? this.lacking : Language.lang('GiftShopExchange_des2', '', [left]);
    this.leftLabel.tint = left < 0 ? RED : WHITE;
    this.subBtn.interactable = num > 1;
    // Asks about the next number, so the button goes out as soon as the limit is reached.
    this.sumBtn.interactable = this.mayHave(num + 1);
    this.markPayable();
  }

  addBtnListener() {
    if (this.mayHave(this.num + 1)) this.choose(this.num + 1);
  }

  desBtnListener() {
    this.choose(Math.max(1, this.num - 1));
  }

  /**
   * Makes the price check in `pay` and the button's colour follow the chosen number instead of the
   * base's 1.
   */
  protected override count() {
    return this.num;
  }

  /**
   * Nothing can be filled in wrongly here, but the type keeps `string` so that a subclass such as
   * `GiftShopExchangeCard` may return a complaint.
   */
  protected override fill(): GiftOrder | string {
    return { goodsIndex: this.gift.json.goodsIndex, num: this.num };
  }
}
