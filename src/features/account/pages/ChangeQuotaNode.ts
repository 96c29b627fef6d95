// Changes how much money the player lets himself spend in a day.
import { Language } from '#core/base/Language';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { EditBox } from '#engine/editbox';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { CodeSender } from '../CodeSender';
import { CodePage } from './CodePage';

export class ChangeQuotaNode extends CodePage {
  readonly editbox_ID!: EditBox;
  /**
   * The field for the number of the identity card, with its name. It is shown only if the player has verified a card before.
   */
  readonly idRow!: Node;
  readonly editbox_phonenum!: EditBox;
  readonly editbox_code!: EditBox;
  readonly sender!: CodeSender;
  /** The chosen limit, the field that shows it, and the list of limits to choose from. */
  readonly curQuotaLabel!: Label;
  readonly chooser!: Node;
  readonly quotaBoard!: Node;
  readonly arrowSprite!: Node;
  private quotaCount = 0;

  override start() {
    this.idRow.active = PlayerData.checkRealNameCertify();
    this.choose(PlayerData.getLimitMoneyOfDay());
    this.quotaBoard.active = false;
  }

  quotaBoardBtnClick() {
    const { chooser, quotaBoard } = this;
    quotaBoard.active = !quotaBoard.active;
    quotaBoard.y = chooser.y - (chooser.height + quotaBoard.height) / 2 - 10;
    this.arrowSprite.scaleY *= -1;
  }

  chooseQuotaBtnClick(amount: number) {
    this.choose(amount);
    this.quotaBoardBtnClick();
  }

  private choose(amount: number) {
    this.quotaCount = amount;
    this.curQuotaLabel.text = Language.lang('CurrentQuota', '', [amount]);
  }

  getVerifyCodeBtnClick() {
    this.sendCode(this.editbox_phonenum, this.sender);
  }

  async changeQuotaBtnClick() {
    const { editbox_ID: id, editbox_phonenum: contact, editbox_code: code, quotaCount } = this;
    if (this.idRow.active && !this.check([['id', id]])) return;
    if (quotaCount === PlayerData.getLimitMoneyOfDay()) return this.succeed('ChangeQuota_success');
    const isFilled = this.check([
      ['contact', contact],
      ['code', code],
    ]);
    if (!isFilled) return;
    const proof = { idCard: id.text, phoneNumber: contact.text, code: code.text };
    const done = ({ limitMoneyOfDay }: Answer<ClientCmd.CHECK_EVERYDAY_MONEY>) => {
      PlayerData.decode({ LimitMoneyOfDay: limitMoneyOfDay });
      this.succeed('ChangeQuota_success');
    };
    await this.ask(ClientCmd.CHECK_EVERYDAY_MONEY, { limitMoneyOfDay: quotaCount, ...proof }, { done });
  }
}
