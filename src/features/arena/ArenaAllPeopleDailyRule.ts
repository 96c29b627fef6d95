// The rules of a contest: how to enter, how it is played, and what there is to win.
import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import { type Tab, wordsOf } from '#ui';
import { sentencesOf } from '#ui/numberedLines';
import type { ContestKind } from './contestKinds';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaAllPeopleDailyRule: Pick<ContestKind, 'costsGold'>;
  }
}

const FREE = ['ArenaAllPeopleDailyRule_des1', 'ArenaAllPeopleDailyRule_des2', 'ArenaAllPeopleDailyRule_des3'] as const;
/**
 * Both lists run parallel to the tabs: the entry at an index is the text for the tab at that
 * index, so a further tab needs an entry in each.
 */
const FOR_GOLD = ['ArenaBigAwardDailyRule_des1', 'ArenaBigAwardDailyRule_des2', 'ArenaBigAwardDailyRule_des3'] as const;

export class ArenaAllPeopleDailyRule extends MyComponent {
  readonly tabs!: readonly Tab[];
  readonly paper!: { show(rules: readonly string[]): void };
  /**
   * No tab has the index -1, so the first call from start gets past the check for a repeated
   * choice.
   */
  private chosen = -1;

  override start() {
    this.selectIndex(0);
  }

  selectIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.tabs.forEach((tab, i) => {
      tab.isChecked = i === index;
    });
    // Only an explicit false brings the rules of the free contest; when the window is opened
    // without data, the rules for gold are shown.
    const words = dataOf<Pick<ContestKind, 'costsGold'> | undefined>(this)?.costsGold === false ? FREE : FOR_GOLD;
    this.paper.show(sentencesOf(wordsOf(words[index]!)));
  }
}
