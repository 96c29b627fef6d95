// Puts gold into the warehouse, or takes some out; each time, the player enters the second password. Spare: no window opens
// this panel at present.

import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import { tellPlayer } from '#core/popups/messageBox';
import { dataOf } from '#core/popups/PopDataLayer';
import { viewAt } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { EditBox } from '#engine/editbox';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { Direction } from '../CountPicker';
import { Transfer } from '../rules';

/** The view opens with the gold that is in the warehouse. */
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
    this.regCmd(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, ({ item }) => {
      const gold = item.find(({ id }) => id === ITEM.gold);
      if (gold) this.show(gold.count);
    });
  }

  private show(gold: number) {
    this.savingMoneyCount = gold;
    this.savedLabel.text = gold;
  }

  saveBtnClick() {
    const { text } = this.saveMoneyCount;
    const fault = this.faultOf(text, PlayerData.getGold(), 'storehouse_savegold');
    if (fault) tellPlayer(Language.lang(fault));
    else void this.move(Transfer.putIn, text);
  }

  takeBtnClick() {
    const { text } = this.takeMoneyCount;
    const fault = this.faultOf(text, this.savingMoneyCount, 'storehouse_takegold');
    if (fault) tellPlayer(Language.lang(fault));
    else void this.move(Transfer.takeOut, text);
  }

  /** The key of what the player reads if the amount is wrong or the password is missing. */
  private faultOf(amount: string, most: number, words: string) {
    if (!amount) return `${words}_plzInput`;
    if (/\D/.test(amount)) return 'storehouse_input_error';
    if (!this.password.text) return 'pls_reinput_pwd';
    return Number(amount) > most ? `${words}_insufficient` : undefined;
  }

  private async move(type: Direction, amount: string) {
    for (const button of this.buttons) button.interactable = false;
    const fields = { passWord: this.password.text, type, items: `${ITEM.gold},${amount}` };
    await this.ask(ClientCmd.IN_OUT_USER_ITEMS_STORANGE, fields);
    for (const button of this.buttons) button.interactable = true;
  }
}
