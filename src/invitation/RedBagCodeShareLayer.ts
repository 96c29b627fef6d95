// The player's own code, to be given to friends.

import { Language } from '../base/Language';
import { MyComponent } from '../base/MyComponent';
import type { Label } from '../engine/text/label';
import { PackManager } from '../items/PackManager';
import { copyToClipBoard } from '../phone/clipboard';
import { getFishTickNum } from '../player/fishTickets';
import { GameUtil } from '../player/GameUtil';
import { ENUM_ITEM } from '../player/items';
import { PlayerData } from '../player/PlayerData';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { inviteCodeOf } from './inviteCode';
import { backToHub, NEWCOMER_TICKETS } from './RedBagLayer';

export class RedBagCodeShareLayer extends MyComponent {
  readonly codeLabel!: Label;
  readonly note!: Label;

  override onLoad() {
    super.onLoad();
    this.codeLabel.text = inviteCodeOf(GameUtil.instance.mUserInfo.userId);
    this.note.text = Language.lang('redBagCodeShareLayer_des', '', [
      getFishTickNum(NEWCOMER_TICKETS),
      Language.lang(PlayerData.checkChannel() ? 'fishTicket_zhang' : 'fishTicket_yuan'),
      PackManager.getItemName(ENUM_ITEM.FISH_TICKET),
    ]);
  }

  copyClick() {
    void copyToClipBoard(this.codeLabel.text);
  }

  closeBtnClick() {
    backToHub(ViewConstantVals.RedBagCodeShareLayer);
  }
}
