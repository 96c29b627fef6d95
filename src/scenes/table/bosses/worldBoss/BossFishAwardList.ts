// The list of all players who have beaten a world boss, with what each has won.

import { BulletPause } from '#core/popups/BulletPause';
import { dataOf } from '#core/popups/PopDataLayer';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { BossFishAwardListItem } from './BossFishAwardListItem';

type Winners = Answer<ClientCmd.WORLDBOSS_DEATH_ACCOUNT>;

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    bossFishAwardList2: Winners;
  }
}

export class BossFishAwardList extends BulletPause {
  readonly content!: Layout;
  /** Creates the window for a boss, high enough for so many winners. */
  readonly windowFor!: (bossType: number, winners: number) => Node;
  readonly itemPrefab!: Prefab<BossFishAwardListItem>;

  override start() {
    const { bossType, bossWiners } = dataOf<Winners>(this);
    this.node.put(this.windowFor(bossType, bossWiners.length));
    bossWiners.forEach((winner, position) => {
      this.content.put(this.itemPrefab()).initItem(winner, position);
    });
  }
}
