// Phone credit: the number is typed twice, since nothing brings the credit back.
import { Language } from '../../base/Language';
import { MyComponent } from '../../base/MyComponent';
import type { EditBox } from '../../engine/editbox';
import { ask } from '../../net/requests';
import { askPlayer, tellPlayer } from '../../popups/messageBox';
import { PopLayerManager } from '../../popups/PopLayerManager';
import { ViewConstantVals } from '../../popups/ViewConstantVals';
import { ClientCmd } from '../../proto/ClientCmd';
import { isPhoneNumber } from '../giftShop/giftRows';

const CREDIT = 1001;

export class InputPhoneNumLayer extends MyComponent {
  readonly phoneNumInput!: EditBox;
  readonly repeatInput!: EditBox;

  /**
   * The form of the number is checked before the repetition, so a malformed number gets its own
   * message even if both boxes agree.
   */
  sureBtnClick() {
    const phone = this.phoneNumInput.text;
    if (!isPhoneNumber(phone)) return void tellPlayer(Language.lang('phone_number_length_error'));
    // Compared exactly as typed: a space after the repeated number already makes the two differ.
    if (this.repeatInput.text !== phone) return void tellPlayer(Language.lang('phone_number_different'));
    askPlayer(Language.lang('convert_phone_bill', '', [phone]), () => {
      // `phone` was read before the question was put, so the number sent is the one the player
      // confirmed. The answer isn't awaited; the form closes at once.
      void ask(ClientCmd.EXCHANGE_MALL, { itemId: CREDIT, phone });
      this.closeBtnClick();
    });
  }

  closeBtnClick() {
    PopLayerManager.closeView(ViewConstantVals.InputPhoneNumLayer);
  }
}
