// What a new player begins with: 20000 shots of the smallest cannon, and diamonds for its first three steps.
import { FIRST_CANNON, FIRST_SECONDARY_CANNON } from './cannons';
import { ITEM } from './ids';

/** By item id. */
export const STARTING_BALANCES: Readonly<Record<number, number>> = {
  [ITEM.gold]: 20_000,
  [ITEM.diamond]: 50,
  [ITEM.lock]: 5,
  [ITEM.freeze]: 5,
  // the first lesson summons a fish
  [ITEM.lamp]: 1,
};

export const STARTING_CANNONS = { unlockedCannon: FIRST_CANNON, unlockedSecondaryCannon: FIRST_SECONDARY_CANNON };
