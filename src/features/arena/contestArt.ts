// Pictures that the screens of contests share.

import { group, pictureOf, pill, type Size, text } from '#ui';
import { fillPath, once, painted } from '#ui/paint';

/** The medals of the first three. */
export const medals = () => ['medal', 'medalSilver', 'medalBronze'].map((name) => pictureOf(name));

/** A small sign beside a rank. */
export const sign = once((colour: string, path: string) => painted(20, 20, 2, (ctx) => fillPath(ctx, path, colour)));

/** The rank has fallen, or risen. */
export const rankArrows = () => [sign('#ff6a5a', 'M10 18 L1 3 H19 Z'), sign('#7dff5a', 'M10 2 L19 17 H1 Z')] as const;

/** A number below what it counts, in a dark field of its own or on the ground of others. */
export function figure(caption: string, size: Size = [186, 62], hasField = true) {
  const label = text('', 25, { style: 'gold', maxWidth: size[0] - 20 });
  const words = text(caption, 18, { maxWidth: size[0] - (hasField ? 12 : 0) });
  const node = group(size);
  if (hasField) node.put(pill(size, { fill: 'rgba(8,40,96,.72)', line: '#4aa6ee', radius: 16 }));
  return { label, node: node.add(words.at(0, size[1] / 2 - 16), label.at(0, -10)) };
}
