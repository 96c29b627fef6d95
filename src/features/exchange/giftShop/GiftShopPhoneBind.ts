// Asks for a code, sent to the address or phone of the account, which proves that an order is the player's own.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { countDownFor } from '#core/player/countDown';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { GiftOrder } from './GiftForm';
import { tellOrdered } from './orders';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    GiftShopPhoneBind: GiftOrder;
  }
}

/** The seconds until the player can ask for another code. */
const PAUSE = 60;

/** "138xxxx5678" */
const masked = (contact: string) => `${contact.slice(0, 3)}xxxx${contact.slice(7, 18)}`;

export class GiftShopPhoneBind extends MyComponent {
  readonly note!: Label;
  readonly codeBox!: EditBox;
  readonly getBtn!: WordButton;
  readonly sureBtn!: WordButton;
  /** Counts down in place of the button until the player can ask for another code. */
  readonly waitLabel!: Label;

  private get order() {
    return dataOf<GiftOrder | undefined>(this) ?? {};
  }

  override onLoad() {
    super.onLoad();
    this.note.text = Language.lang('GiftShopExchange_des5', '', [masked(this.order.phoneNumber ?? '')]);
  }

  safetyPhone() {
    void this.ask(ClientCmd.SEND_PHONE_CODE, { phoneNumber: this.order.phoneNumber });
    this.showWait(true);
    countDownFor(
      this.waitLabel,
      PAUSE + 1, // the server's pause begins a little later, with the request
      () => this.showWait(false),
      (left) => String(Math.max(0, left - 1)),
    );
  }

  private showWait(isWaiting: boolean) {
    this.getBtn.node.active = !isWaiting;
    this.waitLabel.active = isWaiting;
  }

  /** Sends the order with the code. The order form hears the answer, too, and finishes. */
  async sureBtnListener() {
    this.sureBtn.interactable = false;
    const order = { ...this.order, verifyCode: this.codeBox.text };
    const done = (answer: Answer<ClientCmd.GIFTMALL_BUY_GOODS>) => {
      tellOrdered(false)(answer);
      if (answer.isSuc && this.isValid) this.closeBtnListener();
    };
    await this.ask(ClientCmd.GIFTMALL_BUY_GOODS, order, { done });
    this.sureBtn.interactable = true;
  }
}
