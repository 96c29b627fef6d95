// The rules of a contest: how to enter, how it is played, and what there is to win.
import { MyComponent } from '../base/MyComponent';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { type Tab, wordsOf } from '../ui';
import { sentencesOf } from '../ui/numberedLines';

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    /** 0: the all-player contest. */
    ArenaAllPeopleDailyRule: { readonly type: number };
  }
}

/**
 * The order is that of the tabs: an entry's place here is the index that `selectIndex` gets. The
 * list below follows the same order.
 */
const ALL_PEOPLE = [
  'ArenaAllPeopleDailyRule_des1',
  'ArenaAllPeopleDailyRule_des2',
  'ArenaAllPeopleDailyRule_des3',
] as const;
const BIG_AWARD = [
  'ArenaBigAwardDailyRule_des1',
  'ArenaBigAwardDailyRule_des2',
  'ArenaBigAwardDailyRule_des3',
] as const;

/**
 * Shows one chapter of the rules at a time. The tab gives the chapter and the data the view was
 * opened with gives the contest; the text is split into sentences before it goes on the paper.
 */
export class ArenaAllPeopleDailyRule extends MyComponent {
  readonly tabs!: readonly Tab[];
  readonly paper!: { show(rules: readonly string[]): void };
  /**
   * Starts at -1, which is no tab, so that the first `selectIndex(0)` gets past the check for a
   * repeated choice and fills the paper.
   */
  private chosen = -1;

  override start() {
    this.selectIndex(0);
  }

  /**
   * Needs an index from 0 to 2. The `!` below only quiets the compiler and would not catch a
   * fourth tab.
   */
  selectIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.tabs.forEach((tab, i) => {
      tab.isChecked = i === index;
    });
    // Only type 0 gives the all-player rules; any other type, or no data at all, gives those of
    // the big award. Tab 1 then shows `ArenaBigAwardDailyRule_des2`.
    const words = dataOf<{ type: number } | undefined>(this)?.type === 0 ? ALL_PEOPLE : BIG_AWARD;
    this.paper.show(sentencesOf(wordsOf(words[index]!)));
  }

  closeBtnListener() {
    PopLayerManager.closeView(views.ArenaAllPeopleDailyRule);
  }
}
