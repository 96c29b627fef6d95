// The base of both forms that bind an e-mail address or a phone to the account: the player enters it, then the code that was
// sent there.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { isOnlyEmailAddr, isPhoneNumber } from '#core/base/texts';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { CodeSender } from './CodeSender';

export abstract class BindForm extends MyComponent {
  readonly editbox_emailnum!: EditBox;
  readonly code!: EditBox;
  readonly sender!: CodeSender;

  /** What the player reads when a field is filled in wrongly, by field. */
  protected get faults() {
    return { address: 'pd_emailTips1', code: 'pd_emailTips2' };
  }

  protected get address() {
    return this.editbox_emailnum.text.trim();
  }

  /** Whether the text is an address that codes can be sent to. This form takes e-mail addresses only. */
  protected isAddress(text: string) {
    return isOnlyEmailAddr(text);
  }

  protected abstract submit(emailAddress: string, code: string): Promise<void>;

  getVerifyCodeBtnClick() {
    const { address, faults } = this;
    if (!this.isAddress(address)) return void tellPlayer(Language.lang(faults.address));
    const sent = isPhoneNumber(address)
      ? this.ask(ClientCmd.SEND_PHONE_CODE, { phoneNumber: address })
      : this.ask(ClientCmd.SEND_EMAIL_CODE, { emailAddress: address, codeType: 1 });
    void this.sender.send(sent);
  }

  sendPhoneNumberClick() {
    const { address, code, faults } = this;
    if (!this.isAddress(address)) return void tellPlayer(Language.lang(faults.address));
    if (!code.text) return void tellPlayer(Language.lang(faults.code));
    void this.submit(address, code.text);
  }
}
