// Gold that is locked away: so much goes in or out by the number typed, each time with the second password.

import { Language } from '../../../core/base/Language';
import { MyComponent } from '../../../core/base/MyComponent';
import { ITEM } from '../../../core/items/ids';
import { PlayerData } from '../../../core/player/PlayerData';
import { tellPlayer } from '../../../core/popups/messageBox';
import { dataOf } from '../../../core/popups/PopDataLayer';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { viewAt } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { EditBox } from '../../../engine/editbox';
import type { Label } from '../../../engine/text/label';
import type { WordButton } from '../../../ui';
import type { Direction } from '../CountPicker';
import { ACCEPTED } from '../password/InputSecPasswordLayer';

/** Opens with the gold that is in the warehouse. */
export const savedGold = viewAt<number>('hall/bag/SaveMoneyNode');

export class SavingMoneyNode extends MyComponent {
  readonly savedLabel!: Label;
  readonly saveMoneyCount!: EditBox;
  readonly takeMoneyCount!: EditBox;
  readonly password!: EditBox;
  readonly buttons!: readonly WordButton[];
  private savingMoneyCount = 0;

  override onLoad() {
    super.onLoad();
    this.show(dataOf<number>(this));
  }

  private show(gold: number) {
    this.savingMoneyCount = gold;
    this.savedLabel.text = gold;
  }

  saveBtnClick() {
    const { text } = this.saveMoneyCount;
    const fault = this.faultOf(text, PlayerData.getGold(), 'storehouse_savegold');
    if (fault) tellPlayer(Language.lang(fault));
    else void this.move(1, text);
  }

  takeBtnClick() {
    const { text } = this.takeMoneyCount;
    const fault = this.faultOf(text, this.savingMoneyCount, 'storehouse_takegold');
    if (fault) tellPlayer(Language.lang(fault));
    else void this.move(-1, text);
  }

  /** Words for what is wrong with an amount, or with the missing password. */
  private faultOf(amount: string, most: number, words: string) {
    if (!Number(amount || 0)) return /\D/.test(amount) ? 'storehouse_input_error' : `${words}_plzInput`;
    if (/\D/.test(amount)) return 'storehouse_input_error';
    if (!this.password.text) return 'pls_reinput_pwd';
    return Number(amount) > most ? `${words}_insufficient` : undefined;
  }

  private async move(type: Direction, amount: string) {
    for (const button of this.buttons) button.interactable = false;
    const passWord = this.password.text;
    const opened = await this.ask(ClientCmd.READ_ITEMS_STORANGE, { passWord, type: 0 });
    if (opened && opened.retCode !== ACCEPTED) tellPlayer(Language.lang('InputSecPasswordLayer_error'));
    const items = `${ITEM.gold},${amount}`;
    const moved =
      opened?.retCode === ACCEPTED && (await this.ask(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, { type, items }));
    for (const button of this.buttons) button.interactable = true;
    if (!moved) return;
    this.show(moved.item.find(({ id }) => id === ITEM.gold)?.count ?? 0);
    this.saveMoneyCount.text = this.takeMoneyCount.text = '';
  }

  closeBtnClick() {
    PopLayerManager.closeView(savedGold);
  }
}
