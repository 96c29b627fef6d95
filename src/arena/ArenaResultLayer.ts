// The end of a match of the all-player contest, which pays for coming back.
import type { Label } from '../engine/text/label';
import { GameUtil } from '../player/GameUtil';
import { PlayerData } from '../player/PlayerData';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import type { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { ContestResult } from './ContestResult';
import { leaveTable } from './enterContestRoom';

/**
 * The server's answer is also the type of the data this window opens with, so a new field in the
 * answer reaches showBonuses without further wiring.
 */
type Result = Answer<ClientCmd.GAME_ARENA_QMS_RESULT>;

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    ArenaResultLayer: Result;
  }
}

export class ArenaResultLayer extends ContestResult<Result> {
  readonly vipLabel!: Label;
  protected override readonly costsGold = false;
  protected override readonly outside = 'arenaResult_noIn';

  protected override showBonuses({ repeatedAdd }: Result) {
    // The number goes in as the server sent it, without scaling: a repeatedAdd of 20 reads "20%".
    this.vipLabel.text = `${repeatedAdd}%`;
  }

  override closeBtnListener() {
    GameUtil.instance.jumpArena = true;
    PopLayerManager.closeView(views.ArenaResultLayer);
    PlayerData.setLeaveType(PlayerData.ENUM_LEAVE.ARENA_ALLPEOPLE_RESULT_LEAVE);
    // leaveTable sends its request and sets netClose at once, but toHall waits for the answer.
    // What the answer says is not looked at, so an empty one leads to the hall as well.
    void leaveTable().then(this.toHall);
  }
}
