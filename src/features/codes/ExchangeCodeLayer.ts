// The player enters a code and gets a gift for it: codes from a magazine, and those that open a friend's safe box.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tellPlayer } from '#core/popups/messageBox';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';

/** How many letters codes have. */
const LETTERS = { least: 4, ofSafeBox: 10 } as const;

export class ExchangeCodeLayer extends MyComponent {
  readonly editbox!: EditBox;

  clickSureBtn() {
    const text = this.editbox.text.trim(); // copied codes often have a space at the end
    if (text.length < LETTERS.least) return void tellPlayer(Language.lang('plz_input_duihuanma'));
    void (text.length === LETTERS.ofSafeBox ? this.fetch(text) : this.redeem(text));
  }

  private redeem(exchangeCoding: string) {
    const done = ({ rewards }: Answer<ClientCmd.EXCNANGE_CODE_PACK>) => {
      show(rewards);
      this.closeBtnClick();
    };
    return this.ask(ClientCmd.EXCNANGE_CODE_PACK, { exchangeCoding }, { done });
  }

  /** Opens a safe box. If it is the player's own, its content goes back to the warehouse and not into his bag. */
  private fetch(code: string) {
    const done = ({ isReturned, item }: Answer<ClientCmd.REQ_SECURITYBOX_FETCH>) => {
      if (isReturned) tellPlayer(Language.lang('SafeBoxTakeBackSuccess'));
      else show(item);
      this.closeBtnClick();
    };
    return this.ask(ClientCmd.REQ_SECURITYBOX_FETCH, { code }, { done });
  }
}

const show = (gift: readonly { id: number; count: number }[]) =>
  popCongratulationsLayer(gift, null, { exchanged: true });
