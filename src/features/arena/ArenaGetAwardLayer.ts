// The contest prizes that the player has not claimed yet, with the ways to the rankings of the last days and to his own
// honours.

import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { clearRedMark } from '#core/redMarks/setRedMark';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ArenaAwardItem } from './ArenaAwardItem';
import { BIG_AWARD, contestOf } from './contestKinds';

/**
 * Shows the unclaimed prizes it is opened with and asks the server for two further lists. `start`
 * settles the contest's type once, fills the list and registers the handlers; `showDailyHonor` and
 * `showMyHonor` then send requests with that type. They drop what `ask` returns, because the
 * registered handlers open the popups when the answers come. Without popup data the view counts as
 * having no prizes.
 */
interface Prizes {
  readonly resp: Answer<ClientCmd.GAME_ARENA_SELF_RANK_REWARD>;
  readonly type: number;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaGetAwardLayer: Prizes;
  }
}

export class ArenaGetAwardLayer extends MyComponent {
  readonly noAward!: Node;
  readonly tips!: Label;
  readonly awards!: ListViewCtrl<ArenaAwardItem>;
  /**
   * Stands only if the view is opened without data; otherwise `start` replaces it with the type
   * that came along.
   */
  private type = BIG_AWARD.listType;

  override start() {
    const prizes = dataOf<Prizes | undefined>(this);
    const waiting = prizes?.resp.matchRewardRankInfos ?? [];
    this.type = prizes?.type ?? this.type;
    this.noAward.active = !waiting.length;
    const { mark, costsGold } = contestOf(this.type);
    // The red mark goes only when nothing is left to claim. While prizes are waiting it stays,
    // even though the player has seen the list.
    if (!waiting.length && mark) clearRedMark(mark);
    this.awards.reloadData({ totalCount: waiting.length, refreshData: waiting });
    setWords(this.tips, costsGold ? 'ArenaGetAwardBig_tips' : 'ArenaGetAward_tips');
    this.regCmd(ClientCmd.GAME_ARENA_DAY_MATCH_RANK, (ranks) =>
      PopLayerManager.popView(views.ArenaAllPeopleDailyRank, ranks),
    );
    this.regCmd(ClientCmd.GAME_ARENA_MY_HONOR, (honours) => PopLayerManager.popView(views.ArenaMyHonor, honours));
  }

  showDailyHonor() {
    void this.ask(ClientCmd.GAME_ARENA_DAY_MATCH_RANK, { matchType: this.type });
  }

  showMyHonor() {
    void this.ask(ClientCmd.GAME_ARENA_MY_HONOR, { matchType: this.type });
  }
}
