// A visitor proves his real name, and his account gets a name and a password with it.
import { accountFault } from '#core/base/texts';
import { MySdk } from '#core/phone/MySdk';
import type { EditBox } from '#engine/editbox';
import { RealNameForm } from './RealNameForm';

export class RealNameAndAccount extends RealNameForm {
  readonly nickInput!: EditBox;
  readonly pwdInput!: EditBox;
  readonly repwdInput!: EditBox;

  protected override fault() {
    return accountFault(this.nickInput.text, this.pwdInput.text, this.repwdInput.text) ?? super.fault();
  }

  protected override async identity() {
    const named = { newAccount: this.nickInput.text, loginPass: this.pwdInput.text };
    return { ...(await super.identity()), ...named, account: await MySdk.ins.getUUID() };
  }
}
