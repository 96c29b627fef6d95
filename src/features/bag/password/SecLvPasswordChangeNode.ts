// The older page that changes the second password. Spare: nothing opens it at present.

import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { Proof } from '../../account/pages/NewPasswordPage';
import { SecLvPasswordNode } from './SecLvPasswordNode';

export class SecLvPasswordChangeNode extends SecLvPasswordNode {
  readonly editbox_oldPassword!: EditBox;

  protected override send(fields: Proof & { SecondPassword: string }, done: () => void) {
    const oldSecondPassword = this.editbox_oldPassword.text;
    return this.ask(ClientCmd.NEWANDOLD_SECONDPWD, { ...fields, oldSecondPassword }, { done });
  }

  protected override get success() {
    return 'ChangeSecLvPassword_success';
  }
}
