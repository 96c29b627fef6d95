// Asks which phone the credit is for. The player types the number twice: credit that has gone to a wrong one is lost.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { askPlayer, openBox, tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import { isElevenDigits, PHONE_CREDIT } from '../giftShop/giftRows';

export class InputPhoneNumLayer extends MyComponent {
  readonly phoneNumInput!: EditBox;
  readonly repeatInput!: EditBox;

  sureBtnClick() {
    const phone = this.phoneNumInput.text;
    if (!isElevenDigits(phone)) return void tellPlayer(Language.lang('phone_number_length_error'));
    if (this.repeatInput.text !== phone) return void openBox({ text: Language.lang('phone_number_different') });
    const redeem = () => {
      // the credit takes a while to arrive, and a player who isn't told so would pay again
      const done = () => tellPlayer(Language.lang('phoneBill_onItsWay', '', [phone]));
      void this.ask(ClientCmd.EXCHANGE_MALL, { itemId: PHONE_CREDIT, phone }, { done });
      this.closeBtnClick();
    };
    askPlayer(Language.lang('convert_phone_bill', '', [phone]), ['giftShop_exchange', redeem]);
  }
}
