// Pieces of what a caught golden flower shows, at any seat.
import { Node } from '#engine/node';
import { face, glow, group, moving, pill, popIn, rays, spin, text } from '#ui';
import { card } from '../../hands/card';

/** With a glow behind, since rays alone look grey over green water. */
export const light = (radius: number) =>
  new Node().add(glow(radius, '255,140,40', 0.9), moving(rays(radius, 16, '#fffbe0 #ffe27a #ff5a9a', 0.85), spin(8)));

/** The card that rises from the fish: nobody knows yet what it is. */
export const risingCard = () => moving(new Node().add(light(230), card(160).node), popIn(0.5), { loop: false });

/** The gold, and the points below it. */
export function gain() {
  const pointsLabel = text('', 30, { style: 'gold', maxWidth: 210 });
  const sumLabel = text('', 70, { style: 'bigWin', maxWidth: 420 });
  const points = group([230, 50], face(pill([230, 50], { line: '#ffd764' }).picture, [230, 50]), pointsLabel);
  const gainLight = light(210);
  const animPart3Node = new Node().add(gainLight, sumLabel.at(0, 22), points.at(0, -42)).place({ active: false });
  return { pointsLabel, sumLabel, gainLight, animPart3Node };
}
