// What the other pieces begin with: a picture with a size, and several things as one.
import { type Item, Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { Sprite } from '#engine/sprite';

export type Size = readonly [width: number, height: number];

/** A picture stretched to a size. */
export const face = (picture: Picture, size?: Size) => new Sprite(picture, size);

/** Several things as one, with a size of their own for touches and layouts. */
export function group(size: Size, ...items: Item[]) {
  const node = new Node();
  node.setSize(...size);
  return node.add(...items);
}
