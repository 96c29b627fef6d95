// What each player has bought, and what of it has not been delivered yet.
import type { Items } from '../tables/amounts';
import type { Player } from './player';

/** Paid, but not delivered yet. */
export interface Waiting {
  readonly product: string;
  /** What was promised at the time of the purchase. */
  readonly gives: Items;
  /** When it is delivered. */
  readonly due: number;
}

/** The two packs for the first charge, of which a player can buy one, once. */
export const FIRST_CHARGE = ['SC_01', 'SC_02'];

export const booksOf = (player: Player) =>
  player.keep('orders', () => ({
    /** Numbers of his last orders. */
    numbers: [] as string[],
    /** How often he has bought each product. */
    sold: {} as Record<string, number>,
    waiting: [] as Waiting[],
  }));

/** How often a player has bought something, what is not delivered yet included. */
export const timesSold = (player: Player, product: string) => booksOf(player).sold[product] ?? 0;

export const isKnownOrder = (player: Player, order: string) => booksOf(player).numbers.includes(order);

/** Whether he has had one of them. Other purchases don't end the offer. */
export const hadFirstCharge = (player: Player) => FIRST_CHARGE.some((id) => timesSold(player, id));
