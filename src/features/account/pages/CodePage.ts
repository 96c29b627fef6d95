// The base of the pages of the account's settings: each change is confirmed with a code.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { isContact, isIdNumber } from '#core/base/texts';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { CodeSender } from '../CodeSender';

/** How each kind of field has to be filled in, and what the player reads if it isn't. */
const RULES = {
  id: [isIdNumber, 'id_error'],
  contact: [isContact, 'phone_number_length_error'],
  code: [(text: string) => /^\d{6}$/.test(text), 'VerifyCode_error'],
} as const;

export abstract class CodePage extends MyComponent {
  /** Whether all fields are filled in correctly; if not, the player reads what is wrong with the first such field. */
  protected check(fields: readonly (readonly [kind: keyof typeof RULES, box: EditBox])[]) {
    const wrong = fields.find(([kind, box]) => !RULES[kind][0](box.text));
    if (wrong) tellPlayer(Language.lang(RULES[wrong[0]][1]));
    return !wrong;
  }

  protected sendCode(contact: EditBox, sender: CodeSender) {
    if (!this.check([['contact', contact]])) return;
    void sender.send(this.ask(ClientCmd.SEND_PHONE_CODE, { phoneNumber: contact.text }));
  }

  protected succeed(words: string) {
    tellPlayer(Language.lang(words), () => this.closeBtnClick());
  }
}
