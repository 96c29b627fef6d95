// Builds the node of a fish around its figure: the size for touches, the target mark, and the boss's component, if it
// has one.
import { Node } from '#engine/node';
import { bossOf } from '#scenes/table/bosses/bosses';
import { moving, pulse } from '#ui';
import { targetRing } from '#ui/table';
import './bosses';
import { addRings } from './rings';

/** `hasWill`: the prefab adds the boss's component itself. */
export function asFish(name: string, type: number, body: Node, hasWill = false) {
  body.place({ name: 'fish' });
  const reticle = moving(targetRing(Math.min(150, body.width * 0.8 + 30)), pulse(1.12, 0.8));
  const node = new Node().place({ name }).add(body, reticle.place({ name: 'lock_reticle_1', active: false }));
  node.setSize(body.width, body.height);
  const boss = bossOf(type);
  if (boss?.hasRings) addRings(node, body);
  if (boss?.Fish && !hasWill) node.addComponent(new boss.Fish());
  return node;
}
