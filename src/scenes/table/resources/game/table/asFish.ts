// What makes a body a fish of the sea: its size for touches, the ring that marks it as a target, and its will, if it is a boss.
import { Node } from '../../../../../engine/node';
import { moving, pulse } from '../../../../../ui';
import { targetRing } from '../../../../../ui/table';
import { bossOf } from '../../../bosses/bosses';
import './bosses';
import { addRings } from './rings';

/** A prefab of the boss's own class brings that will itself. */
export function asFish(name: string, type: number, body: Node, hasWill = false) {
  body.place({ name: 'fish' });
  const reticle = moving(targetRing(Math.min(150, body.width * 0.8 + 30)), pulse(1.12, 0.8));
  const node = new Node().place({ name }).add(body, reticle.place({ name: 'lock_reticle_1', active: false }));
  node.setSize(body.width, body.height);
  const boss = bossOf(type);
  if (boss?.isShielded) addRings(node, body);
  if (boss?.Fish && !hasWill) node.addComponent(new boss.Fish());
  return node;
}
