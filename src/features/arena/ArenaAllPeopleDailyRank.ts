// The full ranking of today and of the days before, with the player's own row on top.
import { dayName } from '#core/base/amounts';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { WordButton } from '#ui';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { ArenaAllPeopleDailyRankItem, RankRow } from './ArenaAllPeopleDailyRankItem';

type Ranks = Answer<ClientCmd.GAME_ARENA_DAY_MATCH_RANK>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaAllPeopleDailyRank: Ranks;
  }
}

export class ArenaAllPeopleDailyRank extends MyComponent {
  readonly ownRow!: ArenaAllPeopleDailyRankItem;
  readonly rows!: ListViewCtrl<ArenaAllPeopleDailyRankItem>;
  readonly days!: readonly WordButton[];
  readonly noRanks!: Node;
  /**
   * Filled once in start; selectIndex and getMyRank both look up their day here by index.
   */
  private ranks: Ranks['dayRank'] = [];

  override start() {
    // Without data the list stays empty: all day buttons are hidden, and selectIndex(0) below
    // still shows the player's own row and the note that there are no ranks.
    this.ranks = dataOf<Ranks | undefined>(this)?.dayRank ?? [];
    this.days.forEach((button, i) => {
      const day = this.ranks[i];
      button.node.active = !!day;
      if (day) button.label.text = dayName(day.date);
    });
    this.selectIndex(0);
  }

  selectIndex(index: number) {
    const day = this.ranks[index];
    // Sorts the day's array in place, so the list below gets its rows by rising rank. Choosing the
    // same day again merely sorts a sorted list.
    day?.dayRankInfo.sort((a, b) => a.rank - b.rank);
    this.ownRow.refresh(this.getMyRank(index));
    this.rows.node.active = !!day;
    // Covers both a day that is missing and a day without rows. In the second case the list is
    // still reloaded, with a count of 0, so that no rows of another day remain.
    this.noRanks.active = !day?.dayRankInfo.length;
    if (day) this.rows.reloadData({ totalCount: day.dayRankInfo.length, refreshData: day.dayRankInfo });
    this.days.forEach((button, i) => {
      button.color = i === index ? 'yellow' : 'blue';
    });
  }

  /**
   * A player who is not in the ranking gets a made-up row. Its rank 0 and empty award are what the
   * row item turns into "--" for the rank and the prize.
   */
  private getMyRank(index: number): RankRow {
    const { userId: uid } = PlayerData;
    const mine = this.ranks[index]?.dayRankInfo.find((row) => row.uid === uid);
    const { nickName: name } = GameUtil.instance.mUserInfo;
    return mine ?? { uid, name, integral: 0, rank: 0, vip: PlayerData.getVipLevel(), award: [] };
  }
}
