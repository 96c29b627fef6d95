// The hall of fame: former champions, three to a page.
import { MyComponent } from '../base/MyComponent';
import type { Node } from '../engine/node';
import type { Label } from '../engine/text/label';
import { dataOf } from '../popups/PopDataLayer';
import { PopLayerManager } from '../popups/PopLayerManager';
import { ViewConstantVals as views } from '../popups/ViewConstantVals';
import type { ClientCmd } from '../proto/ClientCmd';
import type { Answer } from '../proto/messages';
import { setWords } from '../ui';
import type { PageView } from '../ui/lists/PageView';
import type { ArenaAllPeopleDailyChampionPageViewItem } from './ArenaAllPeopleDailyChampionPageViewItem';
import { ContestList } from './contestKinds';

/**
 * What whoever opens the view has to hand over: the server's list, and which contest it belongs
 * to.
 */
interface Champions {
  readonly data: Answer<ClientCmd.GAME_ARENA_CHAMPION_RANK>;
  readonly type: ContestList;
}

declare module '../popups/ViewConstantVals' {
  interface ViewData {
    ArenaAllPeopleDailyChampion: Champions;
  }
}

/**
 * Has to equal the number of slots in a page item, which finds its champions by multiplying the
 * page by its own slot count. With a different number, champions would be left out or pages would
 * stay empty.
 */
const A_PAGE = 3;

/**
 * Takes the list it was opened with, works out the number of pages and passes the whole answer on;
 * each page item picks its own champions from it.
 */
export class ArenaAllPeopleDailyChampion extends MyComponent {
  readonly noChampion!: Node;
  readonly subtitle!: Label;
  readonly pageView!: PageView<ArenaAllPeopleDailyChampionPageViewItem>;

  startFinish() {
    const champions = dataOf<Champions | undefined>(this);
    // Opened without data, the view keeps its texts and pages as they were built.
    if (!champions) return;
    const { data, type } = champions;
    this.noChampion.active = !data.dayKemp.length;
    // Rounds up so that a last page that is not full still counts: 7 champions make 3 pages, the
    // last with one. An empty list makes 0 pages, and the line above shows the notice instead.
    this.pageView.refreshPage({ count: Math.ceil(data.dayKemp.length / A_PAGE), data });
    setWords(this.subtitle, type === ContestList.bigAward ? 'arena_title' : 'arena_allTitle');
  }

  closeBtnListener() {
    PopLayerManager.closeView(views.ArenaAllPeopleDailyChampion);
  }
}
