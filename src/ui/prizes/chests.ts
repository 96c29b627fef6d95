// Treasure chests: closed, open, and full of coins.
import { icon, type PictureName, pictureOf } from '../pictures';

const CHESTS = {
  wood: { closed: 'chestClosed', open: 'chestOpen', full: 'chest' },
  blue: { closed: 'chestBlueClosed', open: 'chestBlueOpen', full: 'chestBlue' },
  violet: { closed: 'chestVioletClosed', open: 'chestVioletOpen', full: 'chestViolet' },
} as const satisfies Record<string, Record<string, PictureName>>;

export type ChestColour = keyof typeof CHESTS;
export type ChestState = keyof (typeof CHESTS)['wood'];

/** Its pictures, for a chest that opens: `node.picture = chestFace('wood', 'full')`. */
export const chestFace = (colour: ChestColour, state: ChestState) => pictureOf(CHESTS[colour][state]);

/** A treasure chest as wide as `size`. */
export const chest = (size: number, colour: ChestColour = 'wood', state: ChestState = 'closed') =>
  icon(CHESTS[colour][state], size);
