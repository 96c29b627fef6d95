// The moving figures of fish, without their behaviour. Used in the sea, in the pay table and on signs.

import { LOOKS } from '#core/fish/looks';
import { Node } from '#engine/node';
import { fish, icon, type PictureName } from '#ui';
import { charge, edgesOf, headOf, isPuppet, isSerpent, puppet, serpent } from '#ui/table';

/** If a fish contains another one, how much of its width that takes. */
const INSIDE = 0.6;
/** Smaller fish don't blink: nobody would see it. */
const BLINKS = 60;

/** The figure of a fish, `size` units wide; undefined if there is no fish of that type. */
export function fishArt(type: number, size = LOOKS[type]?.size ?? 0) {
  const look = LOOKS[type];
  if (!look) return undefined;
  const { skin, carries, holds, charge: colour } = look;
  if (isSerpent(skin)) return serpent(skin, size, look);
  if (isPuppet(skin)) return puppet(skin, size, look);
  const body = fish(skin as PictureName, size, { ...look, stares: true, blinks: size > BLINKS });
  if (holds) carry(body, holds);
  if (colour) body.put(charge(size, colour));
  return carries ? body.add(icon(carries, size * 0.46).at(size * 0.02, size * 0.34)) : body;
}

/** Puts a small fish into another one, in place of the last. */
export function carry(body: Node, type: number, inside: Node = fishArt(type)!) {
  body.find('inside')?.destroy();
  const scale = (body.width * INSIDE) / Math.max(inside.width, inside.height);
  body.put(inside.at(0, 0, { name: 'inside', scale }));
}

/** The head of a fish, for small signs. */
export const fishFace = (type: number, size: number) => headOf(LOOKS[type]!.skin as PictureName, size);

/**
 * The figure of a fish for banners. Long serpents show only their head, because their body would lie under the text.
 */
export const fishBust = (type: number, size: number) =>
  isSerpent(LOOKS[type]?.skin ?? '') ? fishFace(type, size * 0.8) : fishArt(type, size);

/** The same, as large as the field allows, with all claws, crowns and flags inside it: words beside it are never covered. */
export function fishPortrait(type: number, [width, height]: readonly [number, number]) {
  const figure = fishBust(type, width);
  if (!figure) return undefined;
  const { skin } = LOOKS[type]!;
  const tall = figure.height / figure.width / 2;
  const [left, right, low, high] = isPuppet(skin) ? edgesOf(skin) : [-0.5, 0.5, -tall, tall];
  const size = Math.min(width / (right - left), height / (high - low));
  const [x, y] = [(-size * (left + right)) / 2, (-size * (low + high)) / 2];
  return new Node().add(figure.at(x, y, { scale: size / figure.width }));
}
