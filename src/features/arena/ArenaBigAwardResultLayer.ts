// The result of a match in the Grand Prix, with the bonuses for the player's cannon and VIP level.

import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { leaveTable } from '#core/rooms/changeRoom';
import { loginOut } from '#core/session/changeScene';
import type { Label } from '#engine/text/label';
import { ContestResult } from './ContestResult';

type Result = Answer<ClientCmd.GAME_ARENA_DJS_RESULT>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaBigResultLayer: Result;
  }
}

/**
 * Adds to the shared result what is particular to this contest: its kind, the words key for
 * `outside`, the two bonus labels and its own way of closing.
 */
export class ArenaBigAwardResultLayer extends ContestResult<Result> {
  readonly cannonLabel!: Label;
  readonly vipLabel!: Label;
  protected override readonly costsGold = true;
  protected override readonly outside = 'arenaBigAwardResult_noIn';

  protected override showBonuses({ cannonAdd, vipAdd }: Result) {
    this.cannonLabel.text = cannonAdd;
    this.vipLabel.text = vipAdd;
  }

  override closeBtnListener() {
    this.closeBtnClick();
    // The window closes at once, but loginOut waits until leaveTable has resolved. Calling it
    // earlier would change the scene while the table is still being left.
    void leaveTable().then(loginOut);
  }
}
