// The list of contests: when each is open, and the way to its page.
import { timeToClock } from '../base/amounts';
import { MyComponent } from '../base/MyComponent';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import type { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import type { ContestKind } from './contestKinds';
import { openContest } from './openContests';

type Contests = Answer<ClientCmd.GAME_MATCH_INFO_LIST>;

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    ArenaLayer: Contests;
  }
}

/**
 * One contest on the list. Whether `contest` is there decides both where its hours come from and
 * which page it opens.
 */
export interface ContestCard {
  readonly node: Node;
  /** Nothing for the match of eight. */
  readonly contest?: ContestKind;
  readonly hours: Label;
}

/**
 * Contest times come as minutes, while `timeToClock` is given seconds: 90 becomes 5400.
 */
const clock = (minutes: number) => timeToClock(minutes * 60, false);

/**
 * Matches each card with the server's list once, at the start, hides those the server does not
 * mention, and opens the chosen contest in its own place.
 */
export class ArenaLayer extends MyComponent {
  readonly cards!: readonly ContestCard[];
  /**
   * Kept beyond `start` because `choose` hands the entry for the match of eight on to its page.
   */
  private contests?: Contests;

  override start() {
    this.contests = dataOf<Contests | undefined>(this);
    for (const { node, contest, hours } of this.cards) {
      // Ordinary contests are found by type, and the first entry of that type counts. The match of
      // eight has a field of its own. Without any data both come out undefined and every card is
      // hidden.
      const info = contest
        ? this.contests?.matchInfos.find(({ matchType }) => matchType === contest.type)
        : this.contests?.pkMatchInfo;
      node.active = !!info;
      if (info) hours.text = `${clock(info.startTime)}-${clock(info.endTime)}`;
    }
  }

  /**
   * Closes the list before the next page opens. Called without a contest, it means the match of
   * eight.
   */
  choose(contest?: ContestKind) {
    this.closeBtnListener();
    if (contest) openContest(contest);
    else PopLayerManager.popView(views.ArenaEightMatchLayer, this.contests?.pkMatchInfo);
  }

  closeBtnListener() {
    PopLayerManager.closeView(views.ArenaLayer);
  }
}
