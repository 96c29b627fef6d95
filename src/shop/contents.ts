// What packs and cards hold, as the tables write it: "100001,500;100011,2".
import { splitStringToArray } from '../base/MathUtil';
import type { Node } from '../engine/node';
import type { Prefab } from '../engine/prefab';
import { PackManager } from '../items/PackManager';
import type { PropPrefab } from '../popups/PropPrefab';

/** Nothing where a table has nothing to say. */
export const contentsOf = (text = '0') => (text === '0' ? [] : splitStringToArray(text, ';', ','));

/** Puts a cell for each thing into a layout; with the amounts in full, where they are what is sold. */
export function showContents(place: Node, cell: Prefab<PropPrefab>, text?: string) {
  for (const { itemId, count } of contentsOf(text)) place.put(cell().show(itemId, count).node);
}

/** The column of an item of the catalogue. */
export const itemContents = (item: number, column: 'content' | 'immediately') => PackManager.getItem(item)?.[column];
