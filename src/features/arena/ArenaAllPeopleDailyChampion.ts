// The hall of fame of a contest: its former champions, three to a page.
import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { setWords } from '#ui';
import type { PageView } from '#ui/lists/PageView';
import type { ArenaAllPeopleDailyChampionPageViewItem } from './ArenaAllPeopleDailyChampionPageViewItem';
import { contestOf } from './contestKinds';

export interface Champions {
  readonly data: Answer<ClientCmd.GAME_ARENA_CHAMPION_RANK>;
  readonly type: number;
}

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaAllPeopleDailyChampion: Champions;
  }
}

/**
 * Must equal the number of slots in a page item, which finds its champions by its own slot count.
 * Seven champions make ceil(7 / 3) = 3 pages, the last with one champion.
 */
const A_PAGE = 3;

export class ArenaAllPeopleDailyChampion extends MyComponent {
  readonly noChampion!: Node;
  readonly subtitle!: Label;
  readonly pageView!: PageView<ArenaAllPeopleDailyChampionPageViewItem>;

  startFinish() {
    const champions = dataOf<Champions | undefined>(this);
    // Opened without data, the window keeps the state it was built with.
    if (!champions) return;
    const { data, type } = champions;
    this.noChampion.active = !data.dayKemp.length;
    // Without champions this gives zero pages, and the note takes their place. The whole object
    // goes along, not just the list, because the items need the type to write their dates.
    this.pageView.refreshPage({ count: Math.ceil(data.dayKemp.length / A_PAGE), data: champions });
    setWords(this.subtitle, contestOf(type).title);
  }
}
