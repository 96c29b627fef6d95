// Shows what is in packs and cards.

import { contentsOf } from '#core/items/contentsOf';
import { PackManager } from '#core/items/PackManager';
import type { PropPrefab } from '#core/popups/PropPrefab';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';

/** Puts a cell for each item into a layout. */
export function showContents(place: Node, cell: Prefab<PropPrefab>, text?: string) {
  for (const { itemId, count } of contentsOf(text)) place.put(cell().show(itemId, count).node);
}

/** The text of an item in the item table that lists what is in it. */
export const itemContents = (item: number, column: 'content' | 'immediately') => PackManager.getItem(item)?.[column];
