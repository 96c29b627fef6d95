// The rules of a contest: how to enter, how it is played, and what there is to win.
import { MyCommonpent } from '../base/MyCommonpent';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import { setWords, type Tab } from '../ui';

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    /** 0: the all-player contest. */
    ArenaAllPeopleDailyRule: { readonly type: number };
  }
}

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

export class ArenaAllPeopleDailyRule extends MyCommonpent {
  readonly tabs!: readonly Tab[];
  readonly panels!: readonly Node[];
  readonly texts!: readonly Label[];
  private chosen = -1;

  override start() {
    const words = dataOf<{ type: number } | undefined>(this)?.type === 0 ? ALL_PEOPLE : BIG_AWARD;
    this.texts.forEach((label, i) => {
      setWords(label, words[i]!);
    });
    this.selectIndex(0);
  }

  selectIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.tabs.forEach((tab, i) => {
      tab.isChecked = i === index;
    });
    this.panels.forEach((panel, i) => {
      panel.active = i === index;
    });
  }

  closeBtnListener() {
    PopLayerManger.closeView(views.ArenaAllPeopleDailyRule);
  }
}
