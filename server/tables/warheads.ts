// Warheads: what each is worth, the skill that fires it, and whether the energy room changes it for magic stones.
// A magic stone is worth a gold coin.
import { EXCHANGED, ITEM } from '#core/items/ids';
import type { Items } from './amounts';
import { keyed } from './keyed';

/** `worth` is what one that hits wins on average; a hit pays from half to one and a half of it. */
export const WARHEADS = [
  { item: ITEM.bronzeWarhead, skill: '106', worth: 10_000, exchange: EXCHANGED.toStones },
  { item: ITEM.silverWarhead, skill: '107', worth: 20_000, exchange: EXCHANGED.bothWays },
  { item: ITEM.goldWarhead, skill: '108', worth: 50_000, exchange: EXCHANGED.bothWays },
  { item: ITEM.platinumWarhead, skill: '109', worth: 100_000, exchange: EXCHANGED.bothWays },
  { item: ITEM.diamondWarhead, skill: '111', worth: 200_000, exchange: EXCHANGED.bothWays },
  { item: ITEM.supremeWarhead, skill: '112', worth: 500_000, exchange: EXCHANGED.bothWays },
] as const;

export const warheadOf = (item: number) => WARHEADS.find((warhead) => warhead.item === item);

/** Given to who enters the energy room for the first time with nothing to play with. */
export const FIRST_WARHEAD: Items = [[ITEM.silverWarhead, 1]];

/** The nuclear bomb takes every fish around it, for about so much. */
export const NUKE_WORTH = 1_000_000;

/** `bomb`: what the energy room exchanges. */
export const BOMB_TABLE = keyed(
  WARHEADS.map(({ item, worth, exchange }) => ({ id: item, isExchange: exchange, proportion: worth })),
  'id',
);
