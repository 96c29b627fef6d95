// How hard the free gun hits: sparks fly, and the rounds that follow the shot strike the same place.
import { leave, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { rounds, sparks } from '#ui/table';
import type { Bullet } from './Bullet';

/** Width of the sparks: the player looks at his own. */
const SPARKS = { own: 140, neighbours: 84 };

export function showGunHit(layer: Node, { node, followers, x, y, bullet_speed }: Bullet, isMine: boolean) {
  const { scaleX, angle, opacity } = node;
  const scaleY = node.scaleY * (followers?.scaleY ?? 0);
  const rest = layer.put(rounds()).at(x, y, { angle, opacity, scale: [scaleX, scaleY] });
  rest.run(sequence(scaleTo((rest.height * scaleY) / bullet_speed, scaleX, 0), leave()));
  layer.put(sparks(isMine ? SPARKS.own : SPARKS.neighbours)).at(x, y);
}
