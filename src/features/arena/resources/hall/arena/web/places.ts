// Cards for days, side by side; a day without one shows an empty place.
import type { Item, Node } from '#engine/node';
import { group, icon, type PictureName, pill, row, type Size } from '#ui';

const free = (size: Size, picture: PictureName): Item =>
  group(size, pill(size, { radius: 20 }), icon(picture, 96).place({ opacity: 70 }));

/** The empty places, and the cards that cover them. */
export const places = (size: Size, picture: PictureName, cards: readonly Node[]) =>
  row(
    12,
    cards.map((card) => group(size, free(size, picture), card)),
  );
