// What packs and cards hold, for the eye.

import { contentsOf } from '../../core/items/contentsOf';
import { PackManager } from '../../core/items/PackManager';
import type { PropPrefab } from '../../core/popups/PropPrefab';
import type { Node } from '../../engine/node';
import type { Prefab } from '../../engine/prefab';

/** Puts a cell for each thing into a layout; with the amounts in full, where they are what is sold. */
export function showContents(place: Node, cell: Prefab<PropPrefab>, text?: string) {
  for (const { itemId, count } of contentsOf(text)) place.put(cell().show(itemId, count).node);
}

/** The column of an item of the catalogue. */
export const itemContents = (item: number, column: 'content' | 'immediately') => PackManager.getItem(item)?.[column];
