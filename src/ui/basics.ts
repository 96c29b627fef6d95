// What the other pieces begin with: a picture with a size, and several things as one.
import { row } from '../engine/layout';
import { type Item, Node } from '../engine/node';
import type { Picture } from '../engine/picture';
import { Sprite } from '../engine/sprite';
import { type TextLook, text } from './letters';

export type Size = readonly [width: number, height: number];

/** A picture stretched to a size. */
export const face = (picture: Picture, size?: Size) => new Sprite(picture, size);

/** Several things as one, with a size of their own for touches and layouts. */
export function group(size: Size, ...items: Item[]) {
  const node = new Node();
  node.setSize(...size);
  return node.add(...items);
}

/** Words and pictures side by side in one line. */
export function line(
  parts: readonly (readonly [words: string, colour?: string] | Item)[],
  size: number,
  look?: TextLook,
) {
  const items = parts.map((part) => (Array.isArray(part) ? text(part[0], size, { ...look, colour: part[1] }) : part));
  return row(size * 0.24, items as Item[]);
}
