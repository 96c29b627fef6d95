// Every fish of every room, from one template. One with a file of its own, such as room3/fish17_r3.ts, does not come from here.
import { Node } from '../../../../src/engine/node';
import { plainPrefab } from '../../../../src/engine/prefab';
import { FishConfig } from '../../../../src/fish/FishConfig';
import { LOOKS } from '../../../../src/fish/looks';
import { moving, pulse, targetRing } from '../../../../src/ui';
import { fishArt } from '../fishArt';
import { FISH_CLASSES } from '../fishClasses';
import { addRings } from '../rings';

/** "5" is the fish that all rooms share, "5_r13" the one of room 13. */
export default function fishPrefab(room: string, name: string) {
  const type = Number.parseInt(name, 10);
  return LOOKS[type] && plainPrefab(() => build(`fish${name}`, type, Number(room)));
}

const { meiRenYu, haiShen, haiDaoChuan } = FishConfig.fishType;
const RINGED: readonly number[] = [meiRenYu, haiShen, haiDaoChuan];

function build(name: string, type: number, room: number) {
  const body = fishArt(type, room)!.place({ name: 'fish' });
  const reticle = moving(targetRing(Math.min(150, body.width * 0.8 + 30)), pulse(1.12, 0.8));
  const node = new Node().place({ name }).add(body, reticle.place({ name: 'bugp_zhunxing_1', active: false }));
  node.setSize(body.width, body.height);
  if (RINGED.includes(type)) addRings(node, body);
  const Own = FISH_CLASSES[type];
  if (Own) node.addComponent(new Own());
  return node;
}
