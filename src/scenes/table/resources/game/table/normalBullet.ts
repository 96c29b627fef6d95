// A warhead in flight. It points up; `Missile.ts` turns it.
import { Node } from '../../../../../engine/node';
import { prefab } from '../../../../../engine/prefab';
import { glow } from '../../../../../ui';
import { uprightWarhead } from '../../../../../ui/table';
import { NormalBullet } from '../../../shots/Missile';

export default prefab(NormalBullet, () => {
  const warhead = uprightWarhead(92);
  return { node: new Node().add(glow(70, '255,150,50', 0.9).at(0, -44), warhead), warhead };
});
