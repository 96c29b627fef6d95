// Days side by side, each with a place that is still free until it has its card.
import type { Item, Node } from '../../../../../../engine/node';
import { group, icon, type PictureName, pill, row, type Size } from '../../../../../../ui';

const free = (size: Size, picture: PictureName): Item =>
  group(size, pill(size, { radius: 20 }), icon(picture, 96).place({ opacity: 70 }));

/** The cards hide what lies beneath them. */
export const places = (size: Size, picture: PictureName, cards: readonly Node[]) =>
  row(
    12,
    cards.map((card) => group(size, free(size, picture), card)),
  );
