// What the player owns, for the lists of the bag.
import { LISTED, NOT_IN_BAG } from '#core/items/ids';
import { type ItemRow, Packs } from '#core/items/Packs';
import { items } from '#core/player/items';

export interface Owned {
  readonly id: number;
  readonly count: number;
}

export const isLevelGift = (id: number | string) => Packs.data[id]?.showPack === LISTED.asLevelGift;

/** The items that the player has at least one of, and that fit. */
export const ownedThat = (fits: (row: ItemRow) => unknown): Owned[] =>
  Object.values(items.getItem()).filter(({ id, count }) => count > 0 && Packs.data[id] && fits(Packs.data[id]));

/**
 * The content of the bag: the pack of the next level, then everything else, the newest kinds first. Some items are listed even
 * if the player has none: he can buy them there.
 */
export function bagItems(): Owned[] {
  const gift = ownedThat(({ showPack }) => showPack === LISTED.asLevelGift).slice(0, 1);
  const held = ownedThat(({ showPack, type }) => showPack !== LISTED.asLevelGift && !NOT_IN_BAG.includes(type));
  const missing = Object.values(Packs.data)
    .filter(({ id, showPack }) => showPack === LISTED.always && !held.some((one) => one.id === id))
    .map(({ id }) => ({ id, count: 0 }));
  return [...gift, ...[...held, ...missing].sort((a, b) => b.id - a.id)];
}
