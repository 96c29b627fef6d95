// What the player owns, for the lists of the bag.
import { ITEM } from '#core/items/ids';
import { type ItemRow, Packs } from '#core/items/Packs';
import { items } from '#core/player/items';

export interface Owned {
  readonly id: number;
  readonly count: number;
}

// two values of an item's `showPack`
/** It is listed even if the player has none. */
const ALWAYS_SHOWN = 1;
/** It is the pack of a level. */
const LEVEL_GIFT = 3;
/** Kinds of items that the bag leaves out: they are shown elsewhere, or not used yet. */
const ELSEWHERE = [6, 8];

export const countOf = (id: number) => (id === ITEM.gold ? items.getGold() : items.getItemByKey(id));

export const isLevelGift = (id: number | string) => Packs.data[id]?.showPack === LEVEL_GIFT;

/** The items that the player has at least one of, and that fit. */
export const ownedThat = (fits: (row: ItemRow) => unknown): Owned[] =>
  Object.values(items.getItem()).filter(({ id, count }) => count > 0 && Packs.data[id] && fits(Packs.data[id]));

/**
 * The content of the bag: the pack of the next level, then everything else, the newest kinds first. Some items are listed even
 * if the player has none: he can buy them there.
 */
export function bagItems(): Owned[] {
  const gift = ownedThat(({ showPack }) => showPack === LEVEL_GIFT).slice(0, 1);
  const held = ownedThat(({ showPack, type }) => showPack !== LEVEL_GIFT && !ELSEWHERE.includes(type));
  const missing = Object.values(Packs.data)
    .filter(({ id, showPack }) => showPack === ALWAYS_SHOWN && !held.some((one) => one.id === id))
    .map(({ id }) => ({ id, count: 0 }));
  return [...gift, ...[...held, ...missing].sort((a, b) => b.id - a.id)];
}
