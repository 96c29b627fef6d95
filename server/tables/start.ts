// What a new player begins with: five minutes of the smallest cannon, and diamonds for the next one. The first lessons and the
// gifts of several features bring more. Rule of thumb: a day with all of them brings about 80000 gold to a player who never
// pays, so the first classic room opens on the second day.

import { ITEM } from '#core/items/ids';
import { FIRST_CANNON, FIRST_SECONDARY_CANNON } from './cannons';

/** By item id. */
export const STARTING_BALANCES: Readonly<Record<number, number>> = {
  [ITEM.gold]: 1000,
  [ITEM.diamond]: 10,
  [ITEM.lock]: 5,
  [ITEM.freeze]: 5,
  // the first lesson summons a fish
  [ITEM.lamp]: 1,
};

export const STARTING_CANNONS = { unlockedCannon: FIRST_CANNON, unlockedSecondaryCannon: FIRST_SECONDARY_CANNON };
