// A shelf of goods. While the number of goods stays the same, its cells are drawn anew but not replaced, so that a touch on one
// isn't lost.
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { GiftShopAwardCell } from './GiftShopAwardCell';
import type { Gift } from './gifts';

export function fillShelf(shelf: Node, cell: Prefab<GiftShopAwardCell>, gifts: readonly Gift[]) {
  if (shelf.children.length !== gifts.length) {
    shelf.clear();
    for (const _ of gifts) shelf.put(cell());
  }
  for (const [i, gift] of gifts.entries()) shelf.children[i]?.get(GiftShopAwardCell)?.refresh(gift);
}
