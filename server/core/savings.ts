// What a player has locked away beside his bag. It is still his: whoever has savings is not poor.
import { ITEM } from '../../src/core/items/ids';
import type { Player } from './player';

interface Savings {
  /** Salted hash. */
  password: string;
  items: Record<string, number>;
  /** The login in which he has opened it: that goes on when the server starts anew. */
  openedIn: number;
}

export const savingsOf = (player: Player) =>
  player.keep<Savings>('warehouse', () => ({ password: '', items: {}, openedIn: -1 }));

/** All his gold, wherever it is: free gold for the poor goes by this. */
export const wealthOf = (player: Player) => player.gold + (savingsOf(player).items[ITEM.gold] ?? 0);
