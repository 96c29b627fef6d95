// Pictures that the screens of contests share.

import { group, pictureOf, pill, type Size, text } from '#ui';
import { shower } from '#ui/table';

/** The medals of the first three. */
export const medals = () => ['medal', 'medalSilver', 'medalBronze'].map((name) => pictureOf(name));

/** Confetti for a winner, behind the window that tells him. */
export const cheering = () => shower({ what: 'confetti', rate: 22 }).node.place({ z: -1, active: false });

/** The signs of the bands of ranks: three medals, then a shield. */
export const rankSigns = () => [...medals(), pictureOf('shield')];

/** A number below what it counts, in a dark field of its own or on the ground of others. */
export function figure(caption: string, size: Size = [186, 62], hasField = true) {
  const label = text('', 25, { style: 'gold', maxWidth: size[0] - 20 });
  const words = text(caption, 18, { maxWidth: size[0] - (hasField ? 12 : 0) });
  const node = group(size);
  if (hasField) node.put(pill(size, { fill: 'rgba(8,40,96,.72)', line: '#4aa6ee', radius: 16 }));
  return { label, node: node.add(words.at(0, size[1] / 2 - 16), label.at(0, -10)) };
}
