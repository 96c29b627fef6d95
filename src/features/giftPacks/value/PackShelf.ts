// A page of packs that are simply sold, for as long as the player can have them.
import { MyComponent } from '../../../core/base/MyComponent';
import { getJsonByFileName } from '../../../core/base/tables';
import { PlayerData } from '../../../core/player/PlayerData';
import type { Node } from '../../../engine/node';
import type { Prefab } from '../../../engine/prefab';
import { type HallMallRow, realPay } from '../../shop/purchase';
import { ValuePack } from '../openValuePacks';
import type { PackCard } from './PackCard';

const LUCKY_STAR = 'LB_03';
/** The packs for a first purchase: whoever buys one can't have the other any more. */
const FIRST_BUY = 'SC_';

/** What each page sells: the offers that end, and the packs with a greater cannon. */
const SOLD = {
  [ValuePack.sale]: ({ id }: HallMallRow) =>
    id === LUCKY_STAR ? PlayerData.getLuckyTime() >= 1 : id.startsWith(FIRST_BUY) && !PlayerData.getFirstCharge(),
  [ValuePack.boost]: ({ id, cannon = 0 }: HallMallRow) =>
    id.startsWith('ZP_') && cannon > PlayerData.getUnLockedCannon(),
} as const;

export class PackShelf extends MyComponent {
  readonly shelf!: Node;
  /** What keeps a single pack company. */
  readonly company!: Node;
  /** Where only one of several can be had. */
  readonly choice!: Node;
  readonly cardPrefab!: Prefab<PackCard>;

  /** Gives how many packs there are. */
  async fill(page: keyof typeof SOLD) {
    const mall = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    const packs = Object.values(mall ?? {}).filter(SOLD[page]);
    this.shelf.clear();
    for (const pack of packs) {
      const card = this.shelf.put(this.cardPrefab());
      card.show(pack);
      card.onBuy = () => realPay(pack.id);
    }
    this.company.active = packs.length === 1;
    this.choice.active = packs.filter(({ id }) => id.startsWith(FIRST_BUY)).length > 1;
    return packs.length;
  }
}
