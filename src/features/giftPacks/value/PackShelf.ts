// A page with packs that are simply sold. A pack leaves it when the player can't buy it any more.
import { MyComponent } from '#core/base/MyComponent';
import { getJsonByFileName } from '#core/base/tables';
import { contentsOf } from '#core/items/contentsOf';
import { PACK } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { type HallMallRow, realPay } from '../../shop/purchase';
import { ValuePack } from '../openValuePacks';
import type { PackCard } from './PackCard';

/** The ids of the packs for a first purchase begin like this: whoever buys one of them can't buy the other any more. */
const FIRST_BUY = 'SC_';

function isOnSale({ id }: HallMallRow) {
  if (id === PACK.luckyStar) return PlayerData.getLuckyTime() >= 1;
  return id.startsWith(FIRST_BUY) && !PlayerData.getFirstCharge();
}

const bringsBetterCannon = ({ id, cannon = 0 }: HallMallRow) =>
  id.startsWith('ZP_') && cannon > PlayerData.getUnLockedCannon();

/** What each page sells: offers for a limited time, and packs with a higher cannon. */
const SOLD = { [ValuePack.sale]: isOnSale, [ValuePack.boost]: bringsBetterCannon } as const;

/** The goods of the mall that tell what gold and gems cost. */
const PLAIN = ['JB_01', 'ZS_01'] as const;

/** How many times its price one would pay in the mall for the gold and the gems of a pack. */
export function worthOf({ content, amount }: HallMallRow, mall: Readonly<Record<string, HallMallRow>>) {
  const prices = PLAIN.flatMap((id) => {
    const [all] = contentsOf(mall[id]?.content);
    return all ? [[all.itemId, mall[id]!.amount / all.count] as const] : [];
  });
  const priceOfOne = new Map(prices);
  const sum = contentsOf(content).reduce((sum, { itemId, count }) => sum + count * (priceOfOne.get(itemId) ?? 0), 0);
  return sum / amount;
}

export class PackShelf extends MyComponent {
  readonly shelf!: Node;
  /** A picture that fills the room beside a single pack. */
  readonly company!: Node;
  /** A note that only one of the packs can be bought. */
  readonly choice!: Node;
  readonly cardPrefab!: Prefab<PackCard>;

  /** Fills the shelf, and returns how many packs there are. `over` is called when one of them runs out. */
  async fill(page: keyof typeof SOLD, over?: () => void) {
    const mall = await this.alive(getJsonByFileName<Record<string, HallMallRow>>('hall_mall'));
    const packs = Object.values(mall ?? {}).filter(SOLD[page]);
    this.shelf.clear();
    const now = PlayerData.getServerTime();
    for (const pack of packs) {
      const card = this.shelf.put(this.cardPrefab());
      const ends = pack.id === PACK.luckyStar ? now + PlayerData.getLuckyTime() * 1000 : undefined;
      card.show(pack, worthOf(pack, mall ?? {}), ends, over);
      card.onBuy = () => realPay(pack.id);
    }
    this.company.active = packs.length === 1;
    this.choice.active = packs.filter(({ id }) => id.startsWith(FIRST_BUY)).length > 1;
    return packs.length;
  }
}
