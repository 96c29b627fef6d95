// What the player owns, as the lists of the bag show it.
import { ITEM } from '../../core/items/ids';
import { type ItemRow, Packs } from '../../core/items/Packs';
import { items } from '../../core/player/items';

export interface Owned {
  readonly id: number;
  readonly count: number;
}

/** `showPack` */
export const [ALWAYS_SHOWN, LEVEL_GIFT] = [1, 3];
/** Kinds that have a place of their own on the screen, and such as are not used yet. */
const ELSEWHERE = [6, 8];

export const countOf = (id: number) => (id === ITEM.gold ? items.getGold() : items.getItemByKey(id));

export const isLevelGift = (id: number | string) => Packs.data[id]?.showPack === LEVEL_GIFT;

/** Whatever of that sort is there. */
export const ownedThat = (fits: (row: ItemRow) => unknown): Owned[] =>
  Object.values(items.getItem()).filter(({ id, count }) => count > 0 && Packs.data[id] && fits(Packs.data[id]));

/** The next level's pack, then all else, the newest kinds first; with what can be bought even when there is none left. */
export function bagItems(): Owned[] {
  const gift = ownedThat(({ showPack }) => showPack === LEVEL_GIFT).slice(0, 1);
  const held = ownedThat(({ showPack, type }) => showPack !== LEVEL_GIFT && !ELSEWHERE.includes(type));
  const missing = Object.values(Packs.data)
    .filter(({ id, showPack }) => showPack === ALWAYS_SHOWN && !held.some((one) => one.id === id))
    .map(({ id }) => ({ id, count: 0 }));
  return [...gift, ...[...held, ...missing].sort((a, b) => b.id - a.id)];
}
