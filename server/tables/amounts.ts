// The short ways to write what is given: items with their counts.
import { ITEM } from '#core/items/ids';

/** The four crystals that a forge takes. */
export const CRYSTALS = [ITEM.redCrystal, ITEM.yellowCrystal, ITEM.blueCrystal, ITEM.greenCrystal] as const;

/** Items with their counts, in the order in which they are shown. */
export type Items = readonly (readonly [item: number, count: number])[];

/** As tables write them: "100001,500;100002,1". */
export const itemText = (items: Items) => items.map((entry) => entry.join(',')).join(';') || '0';

/** As messages carry them. */
export const itemList = (items: Items) => items.map(([id, count]) => ({ id, count }));

/** As balances take them, so many times over. */
export function changes(items: Items, times = 1): Record<number, number> {
  const sum: Record<number, number> = {};
  for (const [id, count] of items) sum[id] = (sum[id] ?? 0) + count * times;
  return sum;
}

/** Each item once, with all that there is of it. */
export const merged = (items: Items): Items => Object.entries(changes(items)).map(([id, count]) => [Number(id), count]);

/** From a table's text back to items. */
export const readItems = (text: string): Items =>
  text === '0' ? [] : text.split(';').map((entry) => entry.split(',').map(Number) as [number, number]);
