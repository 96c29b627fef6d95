// The result of a match in the all-player contest, with a bonus for every match that the player has played before.

import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { leaveTable } from '#core/rooms/changeRoom';
import { loginOut } from '#core/session/changeScene';
import type { Label } from '#engine/text/label';
import { ContestResult } from './ContestResult';

/**
 * Completes `ContestResult` for the contest that costs no gold: it supplies the bonus line, the
 * words for a rank without a prize, and the way out. The base calls `showBonuses` while it fills
 * the view, and `closeBtnListener` also when it hears of a failed sign-up.
 */
type Result = Answer<ClientCmd.GAME_ARENA_QMS_RESULT>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaResultLayer: Result;
  }
}

export class ArenaResultLayer extends ContestResult<Result> {
  readonly vipLabel!: Label;
  protected override readonly costsGold = false;
  protected override readonly outside = 'arenaResult_noIn';

  protected override showBonuses({ repeatedAdd }: Result) {
    this.vipLabel.text = `${repeatedAdd}%`;
  }

  /**
   * The flag and the kind of leaving are set before the table is left, and `loginOut` follows only
   * once `leaveTable` has resolved.
   */
  override closeBtnListener() {
    GameUtil.instance.jumpArena = true;
    this.closeBtnClick();
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.ARENA_ALLPEOPLE_RESULT_LEAVE);
    void leaveTable().then(loginOut);
  }
}
