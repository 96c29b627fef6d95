// Every fish of every room, from one template. One with a file of its own, such as room3/fish17_r3.ts, does not come from here.
import { Node } from '../../../../src/engine/node';
import { plainPrefab } from '../../../../src/engine/prefab';
import { LOOKS } from '../../../../src/fish/looks';
import { bossOf } from '../../../../src/table/bosses/bosses';
import { moving, pulse } from '../../../../src/ui';
import { targetRing } from '../../../../src/ui/table';
import '../bosses';
import { fishArt } from '../fishArt';
import { addRings } from '../rings';

/** "5" is the fish that all rooms share, "5_r13" the one of room 13. */
export default function fishPrefab(room: string, name: string) {
  const type = Number.parseInt(name, 10);
  return LOOKS[type] && plainPrefab(() => build(`fish${name}`, type, Number(room)));
}

function build(name: string, type: number, room: number) {
  const body = fishArt(type, room)!.place({ name: 'fish' });
  const reticle = moving(targetRing(Math.min(150, body.width * 0.8 + 30)), pulse(1.12, 0.8));
  const node = new Node().place({ name }).add(body, reticle.place({ name: 'bugp_zhunxing_1', active: false }));
  node.setSize(body.width, body.height);
  const boss = bossOf(type);
  if (boss?.isShielded) addRings(node, body);
  if (boss?.Fish) node.addComponent(new boss.Fish());
  return node;
}
