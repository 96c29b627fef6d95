// The player's own code, to be given to friends.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { copyToClipBoard } from '#core/phone/clipboard';
import { getFishTickNum } from '#core/player/fishTickets';
import { PlayerData } from '#core/player/PlayerData';
import type { Label } from '#engine/text/label';
import { inviteCodeOf } from './inviteCode';
import { backToHub, NEWCOMER_TICKETS } from './RedBagLayer';

export class RedBagCodeShareLayer extends MyComponent {
  readonly codeLabel!: Label;
  readonly note!: Label;

  override onLoad() {
    super.onLoad();
    // Padded with zeros to eight digits: number 1234 shows as 00001234.
    this.codeLabel.text = inviteCodeOf(PlayerData.userId);
    // The values are passed in this order: the amount, its unit, which depends on the channel, and
    // the item's name.
    this.note.text = Language.lang('redBagCodeShareLayer_des', '', [
      getFishTickNum(NEWCOMER_TICKETS),
      Language.lang(PlayerData.checkChannel() ? 'fishTicket_zhang' : 'fishTicket_yuan'),
      PackManager.getItemName(ITEM.ticket),
    ]);
  }

  copyClick() {
    // Takes the code from the label, so the player copies just what he sees, zeros included; this
    // relies on onLoad having filled it.
    void copyToClipBoard(this.codeLabel.text);
  }

  override closeBtnClick() {
    backToHub(this);
  }
}
