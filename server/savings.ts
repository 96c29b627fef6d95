// What a player has locked away beside his bag. It is still his: whoever has savings is not poor.
import { GOLD, type Player } from './player';

/** The password of his warehouse is a salted hash. */
export const savingsOf = (player: Player) =>
  player.keep('warehouse', () => ({ password: '', items: {} as Record<string, number> }));

/** All his gold, wherever it is: free gold for the poor goes by this. */
export const wealthOf = (player: Player) => player.gold + (savingsOf(player).items[GOLD] ?? 0);
