// The warehouse: what a player has locked away. It still counts as his when it is asked how rich he is.
import { ITEM } from '#core/items/ids';
import type { Player } from './player';

interface Savings {
  /** Salted hash. */
  password: string;
  items: Record<string, number>;
  /** The number of the login in which he has opened it; it stays open for that login, also when the server restarts. */
  openedIn: number;
}

export const savingsOf = (player: Player) =>
  player.keep<Savings>('warehouse', () => ({ password: '', items: {}, openedIn: -1 }));

/** All his gold, in the bag and in the warehouse. What a VIP's gold is filled up with every day depends on it. */
export const wealthOf = (player: Player) => player.gold + (savingsOf(player).items[ITEM.gold] ?? 0);
