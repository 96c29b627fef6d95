// The player's honours: the days on which he has won a prize, three to a page.

import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { PageView } from '#ui/lists/PageView';
import type { ArenaMyHonorItem } from './ArenaMyHonorItem';

/**
 * Hands all the player's days to the page view together with the number of pages; each page's item
 * then picks its own days out of the whole list.
 */
type Honours = Answer<ClientCmd.GAME_ARENA_MY_HONOR>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaMyHonor: Honours;
  }
}

/**
 * Has to equal the number of slots in `ArenaMyHonorItem`, which counts its offset by them: with
 * fewer slots the last days would never be reached.
 */
const A_PAGE = 3;

export class ArenaMyHonor extends MyComponent {
  readonly pageView!: PageView<ArenaMyHonorItem>;
  readonly noHonour!: Node;

  override start() {
    const days = dataOf<Honours | undefined>(this)?.dayRank ?? [];
    this.noHonour.active = !days.length;
    // Rounded up, so 7 days make 3 pages, the last with one day.
    this.pageView.refreshPage({ count: Math.ceil(days.length / A_PAGE), data: days });
  }
}
