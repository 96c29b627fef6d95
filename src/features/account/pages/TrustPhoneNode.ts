// Makes this device the account's trusted one, or ends that, confirmed with a code. Spare: nothing opens it at present.

import { GameUtil } from '#core/player/GameUtil';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import type { Node } from '#engine/node';
import type { CodeSender } from '../CodeSender';
import { tellTrust } from '../TrustMachineLayer';
import { CodePage } from './CodePage';

export class TrustPhoneNode extends CodePage {
  readonly unbindNode!: Node;
  readonly editbox_old_phonenum!: EditBox;
  readonly editbox_old_code!: EditBox;
  readonly sender_old!: CodeSender;

  readonly bindNode!: Node;
  readonly editbox_new_phonenum!: EditBox;
  readonly editbox_new_code!: EditBox;
  readonly sender_new!: CodeSender;

  /**
   * Shows one of two forms: the one to end the trust if bindMachine is set, else the one to begin
   * it. Each form has its own fields and its own sender, which is why the click handlers come in
   * pairs, _old and _new.
   */
  override start() {
    const { bindMachine } = GameUtil.instance.mUserInfo;
    this.unbindNode.active = bindMachine;
    this.bindNode.active = !bindMachine;
  }

  getVerifyCodeBtnClick_old() {
    this.sendCode(this.editbox_old_phonenum, this.sender_old);
  }

  getVerifyCodeBtnClick_new() {
    this.sendCode(this.editbox_new_phonenum, this.sender_new);
  }

  unBindBtnClick() {
    void this.trust(0, this.editbox_old_phonenum, this.editbox_old_code);
  }

  bindBtnClick() {
    void this.trust(1, this.editbox_new_phonenum, this.editbox_new_code);
  }

  /**
   * Both buttons end up here. The status is what the player wants: 0 ends the trust, 1 begins it.
   */
  private async trust(status: number, contact: EditBox, code: EditBox) {
    // The contact comes first, so if both fields are wrong the player reads about the contact.
    const isFilled = this.check([
      ['contact', contact],
      ['code', code],
    ]);
    if (!isFilled) return;
    const proof = { phoneNumber: contact.text, code: code.text };
    // What the player reads depends on the status in the answer, not on the one that was asked
    // for. Closing the page is left to tellTrust.
    const done = (answer: Answer<ClientCmd.USER_BIND_MINCHINE>) => tellTrust(answer.status, () => this.closeBtnClick());
    await this.ask(ClientCmd.USER_BIND_MINCHINE, { status, ...proof }, { done });
  }
}
