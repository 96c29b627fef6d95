// Lightning from fish to fish, and the sparks where it strikes. It is red when a bomb takes them along.
import { Node } from '../../../src/engine/node';
import { plainPrefab } from '../../../src/engine/prefab';
import { passing } from '../../../src/table/effects/passing';
import { glow, sparkle } from '../../../src/ui';
import { strike } from '../../../src/ui/table';

const [WHITE, RED] = ['130,190,255', '255,110,90'];
const spark = (colour: string) => passing(new Node().add(glow(46, colour), sparkle(26)), 2);

const PARTS: Readonly<Record<string, () => Node>> = {
  lightning: () => strike(WHITE),
  redlightning: () => strike(RED),
  white_dot: () => spark(WHITE),
  red_dot: () => spark(RED),
};

export default (name: string) => PARTS[name] && plainPrefab(PARTS[name]);
