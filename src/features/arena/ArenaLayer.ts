// The list of contests: when each is open, and the way to its page.
import { opensNext, whenOpen } from '#core/base/hours';
import { MyComponent } from '#core/base/MyComponent';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { WordButton } from '#ui';
import type { ContestKind } from './contestKinds';
import { openContest } from './openContests';

/**
 * Fills a fixed set of cards from one answer about all contests and opens the page of the one that
 * is chosen. `start` keeps the answer in `contests`, because `choose` later hands the match of
 * eight its own part of it. The other contests go through `openContest`, which gets only their
 * kind.
 */
type Contests = Answer<ClientCmd.GAME_MATCH_INFO_LIST>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaLayer: Contests;
  }
}

export interface ContestCard {
  readonly node: Node;
  /** The contest; missing for the match of eight. */
  readonly contest?: ContestKind;
  readonly hours: Label;
  readonly challenge: WordButton;
}

export class ArenaLayer extends MyComponent {
  readonly cards!: readonly ContestCard[];
  private contests?: Contests;

  override start() {
    this.contests = dataOf<Contests | undefined>(this);
    for (const { node, contest, hours, challenge } of this.cards) {
      // A card with a contest looks for the entry with its type; a card without one stands for the
      // match of eight, which has its own field in the answer.
      const info = contest
        ? this.contests?.matchInfos.find(({ matchType }) => matchType === contest.type)
        : this.contests?.pkMatchInfo;
      // A contest that the answer leaves out loses its card, and so do all of them if the view is
      // opened without data.
      node.active = !!info;
      if (!info) continue;
      const now = PlayerData.getServerTime();
      hours.text = whenOpen(info, now);
      // Blue while `opensNext` names a coming opening, green when it gives nothing.
      challenge.color = opensNext(info, now) ? 'blue' : 'green';
    }
  }

  choose(contest?: ContestKind) {
    this.closeBtnListener();
    if (contest) openContest(contest);
    else PopLayerManager.popView(views.ArenaEightMatchLayer, this.contests?.pkMatchInfo);
  }
}
