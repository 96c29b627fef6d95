// What each player has bought, and what of it is still on its way.
import type { Items } from '../tables/amounts';
import type { Player } from './player';

/** Paid, but not there yet. */
export interface Waiting {
  readonly product: string;
  /** What the price promised when it was paid. */
  readonly gives: Items;
  readonly due: number;
}

/** One of the two packs for the first charge, once. */
export const FIRST_CHARGE = ['SC_01', 'SC_02'];

export const booksOf = (player: Player) =>
  player.keep('orders', () => ({
    numbers: [] as string[],
    sold: {} as Record<string, number>,
    waiting: [] as Waiting[],
  }));

/** How often a player has bought something, also if it has not arrived yet. */
export const timesSold = (player: Player, product: string) => booksOf(player).sold[product] ?? 0;

export const isKnownOrder = (player: Player, order: string) => booksOf(player).numbers.includes(order);

/** Whether the offer for the first charge is over: whatever else he has bought, it stays. */
export const hadFirstCharge = (player: Player) => FIRST_CHARGE.some((id) => timesSold(player, id));
