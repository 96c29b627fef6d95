// The player enters a code and gets a gift for it: codes from a magazine, and those that open a friend's safe box.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tellPlayer } from '#core/popups/messageBox';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';

/** How many letters codes have. */
const LETTERS = { least: 4, ofSafeBox: 10 } as const;

export class ExchangeCodeLayer extends MyComponent {
  readonly editbox!: EditBox;

  async clickSureBtn() {
    const text = this.editbox.text.trim(); // copied codes often have a space at the end
    if (text.length < LETTERS.least) return void tellPlayer(Language.lang('plz_input_duihuanma'));
    const gift = text.length === LETTERS.ofSafeBox ? await this.fetch(text) : await this.redeem(text);
    if (!gift) return;
    if (gift.length) popCongratulationsLayer(gift, null, { exchanged: true });
    else tellPlayer(Language.lang('SafeBoxTakeBackSuccess'));
    this.closeBtnClick();
  }

  private async redeem(exchangeCoding: string) {
    return (await this.ask(ClientCmd.EXCNANGE_CODE_PACK, { exchangeCoding }))?.rewards;
  }

  /** Opens a safe box. If it is the player's own, its content goes back to the warehouse and not into his bag. */
  private async fetch(code: string) {
    const box = await this.ask(ClientCmd.REQ_SECURITYBOX_FETCH, { code });
    return box?.isReturned ? [] : box?.item;
  }
}
