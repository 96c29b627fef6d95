// A new login password, confirmed with a code. Spare: nothing opens it at present.
import { changePassword } from '../ownAccount';
import { NewPasswordPage, type Proof } from './NewPasswordPage';

export class ChangePasswordNode extends NewPasswordPage {
  protected async change(password: string, proof: Proof) {
    const isFilled = this.check([
      ['contact', this.editbox_phonenum],
      ['code', this.editbox_code],
    ]);
    if (isFilled) await changePassword(password, proof);
  }
}
