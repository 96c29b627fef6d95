// A warhead in flight. It points up; `Missile.ts` turns it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { NormalBullet } from '#scenes/table/shots/Missile';
import { glow } from '#ui';
import { uprightWarhead } from '#ui/table';

export default prefab(NormalBullet, () => {
  const warhead = uprightWarhead(92);
  return { node: new Node().add(glow(70, '255,150,50', 0.9).at(0, -44), warhead), warhead };
});
