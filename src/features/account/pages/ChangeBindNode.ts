// Binds the account to another phone, in two steps: the player enters a code from the old address, then the new phone.
// Spare: nothing opens it at present.
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { isRealName } from '#core/base/texts';
import { GameUtil } from '#core/player/GameUtil';
import { tellPlayer } from '#core/popups/messageBox';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { CodeSender } from '../CodeSender';
import { CodePage } from './CodePage';

export class ChangeBindNode extends CodePage {
  readonly confirmCurNode!: Node;
  readonly editbox_old_ID!: EditBox;
  readonly editbox_old_phonenum!: EditBox;
  readonly editbox_old_code!: EditBox;
  readonly sender_old!: CodeSender;

  readonly setNewBindNode!: Node;
  readonly editbox_new_name!: EditBox;
  readonly editbox_new_ID!: EditBox;
  readonly editbox_new_phonenum!: EditBox;
  readonly editbox_new_code!: EditBox;
  readonly sender_new!: CodeSender;

  override onLoad() {
    super.onLoad();
    this.showStep(false);
  }

  private showStep(isConfirmed: boolean) {
    this.confirmCurNode.active = !isConfirmed;
    this.setNewBindNode.active = isConfirmed;
  }

  getVerifyCodeBtnClick_old() {
    this.sendCode(this.editbox_old_phonenum, this.sender_old);
  }

  getVerifyCodeBtnClick_new() {
    this.sendCode(this.editbox_new_phonenum, this.sender_new);
  }

  async confirmCurBindBtnClick() {
    const { editbox_old_ID: id, editbox_old_phonenum: contact, editbox_old_code: code } = this;
    const isFilled = this.check([
      ['id', id],
      ['contact', contact],
      ['code', code],
    ]);
    if (!isFilled) return;
    const fields = { idCard: id.text, phone: contact.text, code: code.text };
    const done = ({ result }: Answer<ClientCmd.CHECK_OLD_BIND>) => result && this.isValid && this.showStep(true);
    await this.ask(ClientCmd.CHECK_OLD_BIND, fields, { done });
  }

  async setNewBindBtnClick() {
    const { editbox_new_name: name, editbox_new_ID: id, editbox_new_phonenum: phone, editbox_new_code: code } = this;
    if (!isRealName(name.text)) return void tellPlayer(Language.lang('name_limit'));
    const isFilled = this.check([
      ['id', id],
      ['contact', phone],
      ['code', code],
    ]);
    if (!isFilled) return;
    const fields = { realName: name.text, idCard: id.text, phone: phone.text, code: code.text };
    const done = (bound: Answer<ClientCmd.CHECK_REVISE_BIND>) => {
      GameUtil.instance.mUserInfo.bindPhoneNum = bound.phone;
      bus.emit(ConstantVals.REFRESH_HALL_INFO);
      this.succeed('ChangeBind_success');
    };
    await this.ask(ClientCmd.CHECK_REVISE_BIND, fields, { done });
  }
}
