// Builds the node of a fish around its figure: the size for touches, the target mark, and the boss's component, if it
// has one.
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { bossOf } from '#scenes/table/bosses/bosses';
import { clip, popIn, pulse } from '#ui';
import { targetRing } from '#ui/table';
import './bosses';
import { addRings } from './rings';

/** `hasWill`: the prefab adds the boss's component itself. */
export function asFish(name: string, type: number, body: Node, hasWill = false) {
  body.place({ name: 'fish' });
  const node = new Node().place({ name }).add(body, reticle(Math.min(150, body.width * 0.8 + 30)));
  node.setSize(body.width, body.height);
  const boss = bossOf(type);
  if (boss?.hasRings) addRings(node, body);
  if (boss?.Fish && !hasWill) node.addComponent(new boss.Fish());
  return node;
}

/** The mark of a locked fish. Each time it appears, it opens once and then pulses. */
export function reticle(size: number) {
  const ring = targetRing(size).place({ name: 'lock_reticle_1', active: false });
  const look = new Animation({ opens: clip(popIn(0.32)), waits: clip(pulse(1.12, 0.8), { loop: true }) });
  look.autoplay = 'opens';
  look.on('finished', () => look.play('waits'));
  ring.addComponent(look);
  return ring;
}
